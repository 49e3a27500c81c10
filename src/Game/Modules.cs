using Brightloom.Vantra.Meta.Economy.Prices;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Keystave.Modules;

[assembly: KeystaveModuleId("vantra.prices", typeof(PricesInstaller))]
[assembly: KeystaveModuleId("vantra.shop", typeof(ShopInstaller))]
