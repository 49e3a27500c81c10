/*
 * Spends a simulated player's currencies greedily, acting through the game's own services. Spend
 * opens chests first, since what they yield can feed the merges; merging settles which items are
 * there to wear, and only worn items are upgraded afterwards. TakeGifts is separate and accepts
 * only offers whose prepared price is free. No state is kept here between calls: it lives in the
 * services, and each purchase, merge and refund is handed to game.Finish before the next decision
 * reads it.
 */
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Prices;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Merging;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Equipment.Upgrades;
using Brightloom.Vantra.Meta.Growth;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Storefront.Chests;
using Brightloom.Vantra.Meta.Storefront.DailyDeals;
using Brightloom.Vantra.Meta.Storefront.GoldPacks;

namespace Brightloom.Bench.Ledger;

/// <summary>How the ledger's player spends what they have: like a sensible player.</summary>
internal sealed class LedgerShopper(LedgerGame game)
{
    /// <summary>Keys and gems go into chests, what is equal is put together, the best is worn, and gold buys what is cheapest.</summary>
    public void Spend()
    {
        foreach (string id in (string[])["chest_silver", "chest_gold"])
        {
            ShopChest chest = game.Get<IChestsShop>().Get(id)!;
            // Asked anew before each chest, so the loop stops as soon as the balance no longer
            // covers one.
            while (CanPay(id))
            {
                game.Finish(game.Get<IChestsShop>().TryBuySingle(chest));
            }
        }

        Merge();
        Dress();
        while (TryBuyCheapest())
        {
        }

        // Without a gold key, 299 gems end the loop and 300 let it go on; silver chests need a
        // key.
        bool CanPay(string id) => id == "chest_silver"
            ? game.Get<IWallet>().GetAmountOf<SilverKey>() >= 1
            : game.Get<IWallet>().GetAmountOf<GoldKey>() >= 1 || game.Get<IWallet>().GetAmountOf<HardCurrency>() >= 300;
    }

    /// <summary>What the shop gives away once a day.</summary>
    public void TakeGifts()
    {
        foreach (DailyDeal deal in game.Get<IDailyDealsHandler>().GetCurrentDeals().Where(IsFree))
        {
            game.Finish(game.Get<IDailyDealsHandler>().TryAccept(deal));
        }

        foreach (GoldPackOffer pack in game.Get<IGoldPackOffersProvider>().GetCurrentOffers().Where(IsFree))
        {
            game.Finish(game.Get<IShop>().TryBuy(new ShopTransactionArgs(pack, () => new RewardsMetadata { Source = "shop_gold" })
            {
                SingleContentGetter = () => pack.Reward,
            }));
        }

        bool IsFree(IHasPrice gift) => game.Get<IPriceFactory>().PreparePriceFor(gift) is FreePrice;
    }

    private void Merge()
    {
        while (game.Get<IPossibleMergesChecker>().GetMergeableItems().FirstOrDefault() is { } primary)
        {
            MergeRequirements recipe = game.Get<IMergeRequirementsProvider>().GetRequirementsFor(primary)!;
            IMergeableItem[] parts = [.. game.Get<IInventory>().Items.Where(item => item != primary && recipe.IsAcceptable(item)).Take(recipe.Count)];
            if (parts.Length < recipe.Count)
            {
                // Nothing was merged, so asking again could offer the same item forever.
                break;
            }

            game.Finish(game.Get<IEquipmentMerger>().PerformMerge(new MergingEquipment(primary, parts)));
            game.Finish(game.Get<IEquipmentDeLeveler>().GiveRefunds());
        }
    }

    private void Dress()
    {
        IOutfit outfit = game.Get<IOutfit>();
        // The list fixes the groups before the loop changes any equipment.
        foreach (IGrouping<EquipmentType, IEquipmentItem> ofType in game.Get<IInventory>().Items.GroupBy(item => item.Type).ToList())
        {
            // Grade 2 at level 5 scores 205 and beats grade 1 at level 90 with 190; grade decides
            // as long as levels stay below 100.
            IEquipmentItem best = ofType.MaxBy(item => ((int)item.Grade * 100) + item.Level)!;
            if (outfit.Get(best.Type) is { } worn && worn.Grade < best.Grade)
            {
                // Only a lower grade is stripped of its levels before the swap; its refund is then
                // there for the purchases that follow in Spend.
                game.Get<IEquipmentDeLeveler>().DeLevel(worn);
                game.Finish(game.Get<IEquipmentDeLeveler>().GiveRefunds());
            }

            outfit.PutOn(best);
        }
    }

    private bool TryBuyCheapest()
    {
        EvolveItems loom = game.Get<EvolveItems>();
        if (loom.ListCells().Select(row => row.Perk).OfType<EvolveScrollCellItem>().FirstOrDefault(loom.IsNextToBuy) is { } perk)
        {
            game.Finish(loom.TryBuy(perk));
        }

        // Looked up after the perk was bought, so it reflects that purchase.
        EvolveScrollCellItem? stitch = loom.ListCells().Select(row => row.Stat).FirstOrDefault(loom.IsNextToBuy);
        IEquipmentUpgrader tailor = game.Get<IEquipmentUpgrader>();
        (IEquipmentItem Item, int Price)? upgrade = game.Get<IOutfit>().GetAll()
            .Select(item => (item, tailor.GetUpgradeStatusFor(item)))
            .Where(offer => offer.Item2.CanBeUpgraded)
            .Select(offer => ((IEquipmentItem Item, int Price)?)(offer.item, offer.Item2.Requirements!.SoftNeeded))
            .MinBy(offer => offer!.Value.Price);
        // Compares the cheapest upgrade with the stitch: 90 against 100 upgrades the item, 100
        // against 100 buys the stitch.
        if (upgrade is { } next && (stitch is null || next.Price < stitch.Price.Amount))
        {
            game.Finish(tailor.Upgrade(next.Item));
        }
        else if (stitch is not null)
        {
            game.Finish(loom.TryBuy(stitch));
        }

        // False once neither was found, which ends the loop in Spend.
        return upgrade is not null || stitch is not null;
    }
}
