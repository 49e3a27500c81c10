namespace Brightloom.Vantra.Meta.Economy.Purchases;

[Install]
internal sealed class ShopInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) => services.Add<IShop, IShopEventsEmitter>().ImplementedBy<Shop>().AsSingleton();
}
