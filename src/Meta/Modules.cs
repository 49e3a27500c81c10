using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Equipment.Server;
using Brightloom.Vantra.Meta.Events;
using Brightloom.Vantra.Meta.Gifts.DailyBounties;
using Brightloom.Vantra.Meta.Gifts.RookieLogin;
using Brightloom.Vantra.Meta.Growth;
using Brightloom.Vantra.Meta.Storefront.Chests;
using Brightloom.Vantra.Meta.Storefront.EpisodePacks;
using Brightloom.Vantra.Meta.Storefront.GoldPacks;
using Brightloom.Vantra.Meta.Vault;
using Brightloom.Vantra.Meta.Watch;

[assembly: KeystaveModuleId("framework.events", typeof(EventsWorker))]
[assembly: KeystaveModuleId("vantra.api.local", typeof(LocalServerInstaller))]
[assembly: KeystaveModuleId("vantra.cryptovault", typeof(CryptoVault))]
[assembly: KeystaveModuleId("vantra.dailybounties", typeof(DailyBountiesHandler))]
[assembly: KeystaveModuleId("vantra.energy", typeof(EnergyHandler))]
[assembly: KeystaveModuleId("vantra.episodepacks", typeof(EpisodePacksInstaller))]
[assembly: KeystaveModuleId("vantra.goldpacks", typeof(GoldPacksInstaller))]
[assembly: KeystaveModuleId("vantra.meta.equipment", typeof(EquipmentInstaller))]
[assembly: KeystaveModuleId("vantra.meta.equipment.rewards", typeof(EquipmentRewardsInstaller))]
[assembly: KeystaveModuleId("vantra.meta.evolve", typeof(EvolveInstaller))]
[assembly: KeystaveModuleId("vantra.outfit", typeof(OutfitInstaller))]
[assembly: KeystaveModuleId("vantra.prices", typeof(PricesInstaller))]
[assembly: KeystaveModuleId("vantra.rookielogingifts", typeof(RookieLoginGiftsHandler))]
[assembly: KeystaveModuleId("vantra.shop", typeof(ShopInstaller))]
[assembly: KeystaveModuleId("vantra.shop.chests", typeof(ChestsInstaller))]
[assembly: KeystaveModuleId("vantra.watch", typeof(WatchInstaller))]
