using Brightloom.Engine.Maths;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Stats;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Merging;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Equipment.Upgrades;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Gifts.DailyBounties;
using Brightloom.Vantra.Meta.Gifts.RookieLogin;
using Brightloom.Vantra.Meta.Growth;
using Brightloom.Vantra.Meta.Missions;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Storefront.Chests;
using Brightloom.Vantra.Meta.Trials;
using Brightloom.Vantra.Meta.Vault;
using Brightloom.Vantra.Meta.Watch;

namespace Brightloom.Bench.Ledger;

/// <summary>
/// Somebody who plays the real game between its battles: takes what there is, spends it like a sensible player, and only the
/// battles are drawn by lot, by how strong the hero is.
/// </summary>
internal sealed class LedgerPlayer : IDisposable
{
    private const int MinutesPerDay = 24 * 60;

    /// <summary>Nobody begins one with fewer minutes left.</summary>
    private const int ShortestRun = 5;

    /// <summary>How likely a night is won at a share of the strength that is recommended for it, as ./bench balance finds it.</summary>
    private static readonly (double Strength, double Chance)[] Wins =
        [(0.6, 0), (0.75, 0.09), (0.9, 0.45), (1, 0.67), (1.15, 0.8), (1.3, 0.9), (1.5, 0.95), (1.8, 0.98), (9, 0.99)];

    /// <summary>What the three difficulties of a trial ask for, against the night itself.</summary>
    private static readonly double[] TrialStrengths = [1.15, 1.45, 1.9];

    private readonly LedgerGame game;
    private Rng rng;
    private double hours;
    private double minutesToday;
    private int defeats;
    private int triesLost;
    private double lastStrength;

    public LedgerPlayer(uint seed, ResourceFiles resources)
    {
        rng = new Rng(seed);
        game = new LedgerGame(resources);
        game.Get<IRewardEventsEmitter>().RewardProcessed += (reward, _, metadata) =>
        {
            if (reward is CurrencyPackReward { IsRefund: false, PackSummary: { CurrencyType: SoftCurrency, BaseAmount: var amount } })
            {
                Week.GoldBySource[metadata.Source!] = Week.GoldBySource.GetValueOrDefault(metadata.Source!) + amount;
            }
        };
        game.Settle();
    }

    public PlayedWeek Week { get; } = new();

    private int Night => game.Get<ICurrentEpisodeProvider>().LastOpenedEpisode.Number;

    private int Attack => game.Get<IPlayerStatsGetter>().Attack;

    private int Health => (int)game.Get<IPlayerStatsGetter>().Health;

    public void PlayDay(double minutes)
    {
        if (hours > 0)
        {
            // In the morning only a look into the basket.
            game.Pass((MinutesPerDay - minutesToday) / 2);
            TakeWhatWaits();
            game.Pass((MinutesPerDay - minutesToday) / 2);
            TakeWhatWaits();
        }

        minutesToday = 0;
        for (int run = 1; minutes - minutesToday > ShortestRun; run++)
        {
            Spend();
            Play();
            if (run == 3)
            {
                FinishMissions();
            }
        }

        Spend();
        Week.Evenings.Add(new Evening(game.Get<IPlayerLevelProvider>().Level, Attack, Health, (int)game.Get<IWallet>().GetAmountOf<SoftCurrency>()));
    }

    public void Dispose() => game.Dispose();

    /// <summary>A little more of the health than of the attack can be missing before it hurts.</summary>
    private double StrengthFor(int night)
    {
        int later = night - 1;
        double recommended = 10 * (1 + (0.6 * later) + (0.06 * later * later));
        double attack = Attack / recommended, health = Health / (10 * recommended);
        return (Math.Sqrt(attack * health) + Math.Min(attack, health)) / 2;
    }

    private static double ChanceAt(double strength)
    {
        int above = Math.Max(1, Array.FindIndex(Wins, step => strength < step.Strength));
        ((double from, double least), (double to, double most)) = (Wins[above - 1], Wins[above]);
        return double.Lerp(least, most, Math.Clamp((strength - from) / (to - from), 0, 1));
    }

    private void Play()
    {
        ICurrentEpisodeProvider story = game.Get<ICurrentEpisodeProvider>();
        int last = story.LastOpenedEpisode.Number, front = Math.Min(last, game.Get<IStagesProgressionConfig>().TotalStages);
        double strength = StrengthFor(front);

        // Who has lost twice goes back to a night that pays until they are clearly stronger.
        bool isStuck = triesLost >= 2 && strength < 1.1 * lastStrength;
        triesLost = isStuck ? triesLost : triesLost % 2;
        if ((isStuck || last > front) && TryTrial())
        {
            return;
        }

        int night = isStuck ? Math.Max(1, front - 1) : front;
        game.Get<ICurrentEpisodeSelector>().Select(night);
        game.Finish(game.Get<IShop>().TryBuy(new ShopTransactionArgs(new BattleTicket(), () => new RewardsMetadata { Source = "episode" })));

        double chance = ChanceAt(StrengthFor(night));
        bool isWon = rng.NextFloat() < chance;
        if (!isWon && night == front && game.Get<IRevival>().HasEnoughCoinsToRevive(1) && last > 1)
        {
            game.Finish(game.Get<IRevival>().TryRevive(tryNumber: 1, episodeTry: 1));
            isWon = rng.NextFloat() < 0.08 + (0.5 * chance);
        }

        float share = isWon ? 1 : rng.NextFloat(0.5f, 0.95f);
        Take(night, share);
        IReadOnlyList<Reward> earned = Earn(night, share, isWon);
        double timeline = night switch { 1 => 6, 2 or 3 => 7.5, _ => 9 };
        game.Get<IStagesProgressionTracker>().Track(isWon
            ? BattleResult.Victory(enemiesKilled: 1600, bossesKilled: 3, [])
            : BattleResult.Defeat((int)(share * 60 * timeline), enemiesKilled: 900, bossesKilled: 1, []));
        game.Get<IRewarder>().GiveRewards(earned, RewardGivingOptions.Silent, new RewardsMetadata { Source = "episode" });
        if (night == front && last == front)
        {
            Count(isWon, strength);
        }

        game.Settle();
        while (game.Get<IProgressionChests>().TryToClaim())
        {
            game.Settle();
        }
    }

    /// <summary>The easiest one that is left, unless it is too hard.</summary>
    private bool TryTrial()
    {
        ITrialsProgression trials = game.Get<ITrialsProgression>();
        for (int night = 1; night < Night && Night >= 3; night++)
        {
            string id = game.Get<IStagesProgressionConfig>().GetStageByNumber(night).Id;
            int stage = trials.Get(id).Difficulties.FindIndex(trial => trial.State == TrialProgressionState.Opened);
            if (stage >= 0 && ChanceAt(StrengthFor(night) / TrialStrengths[stage]) is >= 0.5 and double chance)
            {
                bool isWon = rng.NextFloat() < chance;
                Take(night, isWon ? 1 : rng.NextFloat(0.5f, 0.95f));
                if (isWon)
                {
                    trials.Complete(id, stage);
                    trials.Claim(id, stage);
                    trials.Open(id, stage + 1);
                }

                game.Settle();
                return true;
            }
        }

        return false;
    }

    /// <summary>The time that a night takes, or the share of it that was played.</summary>
    private void Take(int night, float share)
    {
        double minutes = (night switch { 1 => 8.5, 2 or 3 => 10, _ => 11.5 } * share) + 1.5;
        game.Pass(minutes);
        minutesToday += minutes;
        hours += minutes / 60;
    }

    private void Count(bool isWon, double strength)
    {
        (defeats, triesLost, lastStrength) = isWon ? (0, 0, 0) : (defeats + 1, triesLost + 1, strength);
        Week.MostDefeats = Math.Max(Week.MostDefeats, defeats);
        if (isWon)
        {
            Week.Won.Add(hours);
        }
    }

    /// <summary>What the hero brings home, as the stage counts it.</summary>
    private IReadOnlyList<Reward> Earn(int night, float share, bool isWon)
    {
        var gold = new PlayerGold(new StatModifiers());
        var designs = new PlayerDraft();
        var items = new PlayerRandomEquip();
        gold.Add((int)((150 + (30 * night)) * share));
        IBossLoot loot = new EpisodeBossLoot(game.Get<IStageRewardConfig>(), game.Get<ICurrentEpisodeProvider>());
        for (int boss = 1; boss <= (int)(3 * share); boss++)
        {
            designs.Add(loot.Drafts.Draw(ref rng, designs.Value));
            items.Add(loot.RandomEquips.Draw(ref rng, items.Value));
        }

        return new StageRewardsProvider(game.Get<IStageRewardConfig>(), gold, designs, items, game.Get<ICurrentEpisodeProvider>(), game.Get<IRevivalConfig>())
            .GetRewardsInEpisode(isLost: !isWon);
    }

    private void TakeWhatWaits()
    {
        game.Get<IWatch>().Collect();
        game.Settle();
        if (Night >= 2)
        {
            game.Get<IRookieLoginGifts>().RecordStart();
            game.Finish(game.Get<IRookieLoginGifts>().ClaimRewards(game.Get<IRookieLoginGifts>().CurrentDay));
            EmptyVault();
        }

        if (Night >= 3)
        {
            game.Finish(game.Get<IDailyBounties>().ClaimWeekRewards());
            foreach (int day in game.Get<IDailyBounties>().GetDailyChestsState().UnclaimedDays)
            {
                game.Finish(game.Get<IDailyBounties>().ClaimChest(day));
            }

            game.Finish(game.Get<IQuickEarnings>().TryCollect(withAds: false));
        }
    }

    /// <summary>Of what costs nothing.</summary>
    private void EmptyVault()
    {
        ICryptoVault vault = game.Get<ICryptoVault>();
        foreach (CryptoVaultRewardConfig row in game.Get<ICryptoVaultConfig>().Tabs[0])
        {
            if (row.Level <= game.Get<IPlayerLevelProvider>().Level && !vault.IsRewardCollected(0, CryptoVaultColumnType.Free, row.Stage))
            {
                game.Finish(vault.CollectReward(0, CryptoVaultColumnType.Free, row.Stage));
            }
        }
    }

    /// <summary>Three runs fill the points of the day, and those of the week over its days.</summary>
    private void FinishMissions()
    {
        foreach (IMissionsProvider missions in game.Get<IReadOnlyList<IMissionsProvider>>().Where(missions => Night >= (missions.Type == MissionType.SevenDays ? 2 : 3)))
        {
            int all = missions.Chests.Chests[^1].PointsNeeded;
            missions.Points.Add(missions.Type == MissionType.Daily ? all : all / 7);
            foreach (MissionChest chest in missions.Chests.Chests)
            {
                missions.Chests.ClaimChest(chest);
                game.Settle();
            }
        }
    }

    /// <summary>Keys and gems go into chests, what is equal is put together, the best is worn, and gold buys what is cheapest.</summary>
    private void Spend()
    {
        foreach (string id in (string[])["chest_silver", "chest_gold"])
        {
            ShopChest chest = game.Get<IChestsShop>().Get(id)!;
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

        bool CanPay(string id) => id == "chest_silver"
            ? game.Get<IWallet>().GetAmountOf<SilverKey>() >= 1
            : game.Get<IWallet>().GetAmountOf<GoldKey>() >= 1 || game.Get<IWallet>().GetAmountOf<HardCurrency>() >= 300;
    }

    private void Merge()
    {
        while (game.Get<IPossibleMergesChecker>().GetMergeableItems().FirstOrDefault() is { } primary)
        {
            MergeRequirements recipe = game.Get<IMergeRequirementsProvider>().GetRequirementsFor(primary)!;
            IMergeableItem[] parts = [.. game.Get<IInventory>().Items.Where(item => item != primary && recipe.IsAcceptable(item)).Take(recipe.Count)];
            if (parts.Length < recipe.Count)
            {
                break;
            }

            game.Finish(game.Get<IEquipmentMerger>().PerformMerge(new MergingEquipment(primary, parts)));
            game.Finish(game.Get<IEquipmentDeLeveler>().GiveRefunds());
        }
    }

    private void Dress()
    {
        IOutfit outfit = game.Get<IOutfit>();
        foreach (IGrouping<EquipmentType, IEquipmentItem> ofType in game.Get<IInventory>().Items.GroupBy(item => item.Type).ToList())
        {
            IEquipmentItem best = ofType.MaxBy(item => ((int)item.Grade * 100) + item.Level)!;
            if (outfit.Get(best.Type) is { } worn && worn.Grade < best.Grade)
            {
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

        EvolveScrollCellItem? stitch = loom.ListCells().Select(row => row.Stat).FirstOrDefault(loom.IsNextToBuy);
        IEquipmentUpgrader tailor = game.Get<IEquipmentUpgrader>();
        (IEquipmentItem Item, int Price)? upgrade = game.Get<IOutfit>().GetAll()
            .Select(item => (item, tailor.GetUpgradeStatusFor(item)))
            .Where(offer => offer.Item2.CanBeUpgraded)
            .Select(offer => ((IEquipmentItem Item, int Price)?)(offer.item, offer.Item2.Requirements!.SoftNeeded))
            .MinBy(offer => offer!.Value.Price);
        if (upgrade is { } next && (stitch is null || next.Price < stitch.Price.Amount))
        {
            game.Finish(tailor.Upgrade(next.Item));
        }
        else if (stitch is not null)
        {
            game.Finish(loom.TryBuy(stitch));
        }

        return upgrade is not null || stitch is not null;
    }
}
