/*
 * Creates the currency factory during installation and puts the same object into the static
 * CurrencyExt.Factory, so that configs can look up currencies by name without a service.
 */
namespace Brightloom.Vantra.Meta.Economy;

/// <summary>Binds the currencies and what they come to.</summary>
[Install]
internal sealed class EconomyInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<ICurrencyFactory>().ImplementedByInstance(CurrencyExt.Factory = new CurrencyFactory());
        services.Add<ICurrencyPackFactory, ICurrencyPackModifiersRegistry>().ImplementedBy<CurrencyPackFactory>().AsSingleton();
    }
}
