using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Storefront.GoldPacks;

[assembly: KeystaveModuleId("vantra.energy", typeof(EnergyHandler))]
[assembly: KeystaveModuleId("vantra.goldpacks", typeof(GoldPacksInstaller))]
[assembly: KeystaveModuleId("vantra.prices", typeof(PricesInstaller))]
[assembly: KeystaveModuleId("vantra.shop", typeof(ShopInstaller))]
