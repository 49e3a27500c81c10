/*
 * Registers GoldPackOffersProvider as the one shared instance behind IGoldPackOffersProvider.
 */
namespace Brightloom.Vantra.Meta.Storefront.GoldPacks;

[Install]
internal sealed class GoldPacksInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IGoldPackOffersProvider>().ImplementedBy<GoldPackOffersProvider>().AsSingleton();
}
