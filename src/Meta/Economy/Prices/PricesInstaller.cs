namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>Binds the prices and has tables read them.</summary>
[Install]
internal sealed class PricesInstaller : ModuleInstaller<PricesInstaller.Launcher>
{
    public override void Install(IServicesRegistry services) => services.Add<IPriceFactory>().ImplementedBy<PriceFactory>().AsSingleton();

    internal sealed class Launcher(IConfigsConfigurator configs) : ModuleLauncher
    {
        public override void Launch() => configs.RegisterConverter(new PriceConfigConverter());
    }
}
