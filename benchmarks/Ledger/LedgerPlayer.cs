using Brightloom.Engine.Frame;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Resources;
using Brightloom.Framework.UI;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Stats;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Look;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Equipment.Merging;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Equipment.Upgrades;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Gifts.DailyBounties;
using Brightloom.Vantra.Meta.Gifts.RookieLogin;
using Brightloom.Vantra.Meta.Growth;
using Brightloom.Vantra.Meta.Missions;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Rewards.Pending;
using Brightloom.Vantra.Meta.Storefront.Chests;
using Brightloom.Vantra.Meta.Trials;
using Brightloom.Vantra.Meta.Vault;
using Brightloom.Vantra.Meta.Watch;
using Keystave.Scenes;
using Brightloom.Vantra.Tutorial;

namespace Brightloom.Bench.Ledger;

/// <summary>What came of a week.</summary>
internal sealed record PlayedWeek
{
    public List<Evening> Evenings { get; } = [];

    /// <summary>The hour of play at which each night was won.</summary>
    public List<double> Won { get; } = [];

    /// <summary>By what reports call its source.</summary>
    public Dictionary<string, double> GoldBySource { get; } = [];

    /// <summary>In a row, in a night that wasn't won yet.</summary>
    public int MostDefeats { get; set; }
}

/// <summary>How a player stands at the end of a day.</summary>
internal sealed record Evening(int Level, int Attack, int Health, int Gold);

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

    private readonly SteppedTime time = new();
    private readonly GameLoop loop;
    private readonly SceneContexts scenes;
    private Rng rng;
    private double hours;
    private double minutesToday;
    private int defeats;
    private int triesLost;
    private double lastStrength;

    public LedgerPlayer(uint seed, ResourceFiles resources)
    {
        rng = new Rng(seed);
        loop = new GameLoop(Platform.Headless() with { Resources = resources, Time = time });
        loop.UseThisThread();
        scenes = new SceneContexts(loop.Scenes);
        loop.Scenes.Survivors.Add(TutorialsLauncherOption.Off());
        GameStart.Play(loop);
        while (loop.Scenes.Find(SceneNames.Lobby) is null)
        {
            loop.Step();
        }

        // The player has a place for windows and nothing else that moves.
        loop.Scenes.Register("Ledger", scene => scene.Add(Style.Windows(loop.Ui)));
        loop.Scenes.Load("Ledger");
        loop.Scenes.Unload(loop.Scenes.Find(SceneNames.Lobby)!);

        // The story is told to its end here, also where its levels aren't built yet.
        var story = (StagesProgressionConfig)Get<IStagesProgressionConfig>();
        string[] nights = ["workshop", "market", "gardens", "snow", "canal", "cellar", "theatre", "roofs", "harbour", "attic", "tower", "loom"];
        story.Stages = [.. nights.Select(night => "episode." + night)];
        Get<IRewardEventsEmitter>().RewardProcessed += (reward, _, metadata) =>
        {
            if (reward is CurrencyPackReward { IsRefund: false, PackSummary: { CurrencyType: SoftCurrency, BaseAmount: var amount } })
            {
                Week.GoldBySource[metadata.Source!] = Week.GoldBySource.GetValueOrDefault(metadata.Source!) + amount;
            }
        };
        Settle();
    }

    public PlayedWeek Week { get; } = new();

    private int Night => Get<ICurrentEpisodeProvider>().LastOpenedEpisode.Number;

    private int Attack => Get<IPlayerStatsGetter>().Attack;

    private int Health => (int)Get<IPlayerStatsGetter>().Health;

    public void PlayDay(double minutes)
    {
        if (hours > 0)
        {
            // In the morning only a look into the basket.
            Pass((MinutesPerDay - minutesToday) / 2);
            TakeWhatWaits();
            Pass((MinutesPerDay - minutesToday) / 2);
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
        Week.Evenings.Add(new Evening(Get<IPlayerLevelProvider>().Level, Attack, Health, (int)Get<IWallet>().GetAmountOf<SoftCurrency>()));
    }

    public void Dispose() => scenes.Dispose();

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

    private T Get<T>() => scenes.Newest!.Resolve<T>();

    private void Play()
    {
        ICurrentEpisodeProvider story = Get<ICurrentEpisodeProvider>();
        int last = story.LastOpenedEpisode.Number, front = Math.Min(last, Get<IStagesProgressionConfig>().TotalStages);
        double strength = StrengthFor(front);

        // Who has lost twice goes back to a night that pays until they are clearly stronger.
        bool isStuck = triesLost >= 2 && strength < 1.1 * lastStrength;
        triesLost = isStuck ? triesLost : triesLost % 2;
        if ((isStuck || last > front) && TryTrial())
        {
            return;
        }

        int night = isStuck ? Math.Max(1, front - 1) : front;
        Get<ICurrentEpisodeSelector>().Select(night);
        Finish(Get<IShop>().TryBuy(new ShopTransactionArgs(new BattleTicket(), () => new RewardsMetadata { Source = "episode" })));

        double chance = ChanceAt(StrengthFor(night));
        bool isWon = rng.NextFloat() < chance;
        if (!isWon && night == front && Get<IRevival>().HasEnoughCoinsToRevive(1) && last > 1)
        {
            Finish(Get<IRevival>().TryRevive(tryNumber: 1, episodeTry: 1));
            isWon = rng.NextFloat() < 0.08 + (0.5 * chance);
        }

        float share = isWon ? 1 : rng.NextFloat(0.5f, 0.95f);
        Take(night, share);
        IReadOnlyList<Reward> earned = Earn(night, share, isWon);
        Get<IStagesProgressionTracker>().Track(isWon ? BattleResult.Victory(1600, 3, []) : BattleResult.Defeat((int)(share * 60 * (night switch { 1 => 6, 2 or 3 => 7.5, _ => 9 })), 900, 1, []));
        Get<IRewarder>().GiveRewards(earned, RewardGivingOptions.Silent, new RewardsMetadata { Source = "episode" });
        if (night == front && last == front)
        {
            Count(isWon, strength);
        }

        Settle();
        while (Get<IProgressionChests>().TryToClaim())
        {
            Settle();
        }
    }

    /// <summary>The easiest one that is left, unless it is too hard.</summary>
    private bool TryTrial()
    {
        ITrialsProgression trials = Get<ITrialsProgression>();
        for (int night = 1; night < Night && Night >= 3; night++)
        {
            string id = Get<IStagesProgressionConfig>().GetStageByNumber(night).Id;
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

                Settle();
                return true;
            }
        }

        return false;
    }

    /// <summary>The time that a night takes, or the share of it that was played.</summary>
    private void Take(int night, float share)
    {
        double minutes = (night switch { 1 => 8.5, 2 or 3 => 10, _ => 11.5 } * share) + 1.5;
        Pass(minutes);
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
        IBossLoot loot = new EpisodeBossLoot(Get<IStageRewardConfig>(), Get<ICurrentEpisodeProvider>());
        for (int boss = 1; boss <= (int)(3 * share); boss++)
        {
            designs.Add(rng.NextInt(loot.Drafts.Min, loot.Drafts.Max + 1));
            items.Add(rng.NextInt(loot.RandomEquips.Min, loot.RandomEquips.Max + 1));
        }

        return new StageRewardsProvider(Get<IStageRewardConfig>(), gold, designs, items, Get<ICurrentEpisodeProvider>(), Get<IRevivalConfig>())
            .GetRewardsInEpisode(isLost: !isWon);
    }

    private void TakeWhatWaits()
    {
        Get<IWatch>().Collect();
        Settle();
        if (Night >= 2)
        {
            Get<IRookieLoginGifts>().RecordStart();
            Finish(Get<IRookieLoginGifts>().ClaimRewards(Get<IRookieLoginGifts>().CurrentDay));
            EmptyVault();
        }

        if (Night >= 3)
        {
            Finish(Get<IDailyBounties>().ClaimWeekRewards());
            foreach (int day in Get<IDailyBounties>().GetDailyChestsState().UnclaimedDays)
            {
                Finish(Get<IDailyBounties>().ClaimChest(day));
            }

            Finish(Get<IQuickEarnings>().TryCollect(withAds: false));
        }
    }

    /// <summary>Of what costs nothing.</summary>
    private void EmptyVault()
    {
        ICryptoVault vault = Get<ICryptoVault>();
        foreach (CryptoVaultRewardConfig row in Get<ICryptoVaultConfig>().Tabs[0])
        {
            if (row.Level <= Get<IPlayerLevelProvider>().Level && !vault.IsRewardCollected(0, CryptoVaultColumnType.Free, row.Stage))
            {
                Finish(vault.CollectReward(0, CryptoVaultColumnType.Free, row.Stage));
            }
        }
    }

    /// <summary>Three runs fill the points of the day, and those of the week over its days.</summary>
    private void FinishMissions()
    {
        foreach (IMissionsProvider missions in Get<IReadOnlyList<IMissionsProvider>>().Where(missions => Night >= (missions.Type == MissionType.SevenDays ? 2 : 3)))
        {
            int all = missions.Chests.Chests[^1].PointsNeeded;
            missions.Points.Add(missions.Type == MissionType.Daily ? all : all / 7);
            foreach (MissionChest chest in missions.Chests.Chests)
            {
                missions.Chests.ClaimChest(chest);
                Settle();
            }
        }
    }

    /// <summary>Plays on until it is done, and has been seen.</summary>
    private void Finish(Task deed)
    {
        do
        {
            Settle();
        }
        while (!deed.IsCompleted);
        deed.GetAwaiter().GetResult();
    }

    /// <summary>Keys and gems go into chests, what is equal is put together, the best is worn, and gold buys what is cheapest.</summary>
    private void Spend()
    {
        foreach (string id in (string[])["chest_silver", "chest_gold"])
        {
            ShopChest chest = Get<IChestsShop>().Get(id)!;
            while (CanPay(id))
            {
                Finish(Get<IChestsShop>().TryBuySingle(chest));
            }
        }

        Merge();
        Dress();
        while (TryBuyCheapest())
        {
        }

        bool CanPay(string id) => id == "chest_silver"
            ? Get<IWallet>().GetAmountOf<SilverKey>() >= 1
            : Get<IWallet>().GetAmountOf<GoldKey>() >= 1 || Get<IWallet>().GetAmountOf<HardCurrency>() >= 300;
    }

    private void Merge()
    {
        while (Get<IPossibleMergesChecker>().GetMergeableItems().FirstOrDefault() is { } primary)
        {
            MergeRequirements recipe = Get<IMergeRequirementsProvider>().GetRequirementsFor(primary)!;
            IMergeableItem[] parts = [.. Get<IInventory>().Items.Where(item => item != primary && recipe.IsAcceptable(item)).Take(recipe.Count)];
            if (parts.Length < recipe.Count)
            {
                break;
            }

            Finish(Get<IEquipmentMerger>().PerformMerge(new MergingEquipment(primary, parts)));
            Finish(Get<IEquipmentDeLeveler>().GiveRefunds());
        }
    }

    private void Dress()
    {
        IOutfit outfit = Get<IOutfit>();
        foreach (IGrouping<EquipmentType, IEquipmentItem> ofType in Get<IInventory>().Items.GroupBy(item => item.Type).ToList())
        {
            IEquipmentItem best = ofType.MaxBy(item => ((int)item.Grade * 100) + item.Level)!;
            if (outfit.Get(best.Type) is { } worn && worn.Grade < best.Grade)
            {
                Get<IEquipmentDeLeveler>().DeLevel(worn);
                Finish(Get<IEquipmentDeLeveler>().GiveRefunds());
            }

            outfit.PutOn(best);
        }
    }

    private bool TryBuyCheapest()
    {
        EvolveItems loom = Get<EvolveItems>();
        if (loom.ListCells().Select(row => row.Perk).OfType<EvolveScrollCellItem>().FirstOrDefault(loom.IsNextToBuy) is { } perk)
        {
            Finish(loom.TryBuy(perk));
        }

        EvolveScrollCellItem? stitch = loom.ListCells().Select(row => row.Stat).FirstOrDefault(loom.IsNextToBuy);
        IEquipmentUpgrader tailor = Get<IEquipmentUpgrader>();
        (IEquipmentItem Item, int Price)? upgrade = Get<IOutfit>().GetAll()
            .Select(item => (item, tailor.GetUpgradeStatusFor(item)))
            .Where(offer => offer.Item2.CanBeUpgraded)
            .Select(offer => ((IEquipmentItem Item, int Price)?)(offer.item, offer.Item2.Requirements!.SoftNeeded))
            .MinBy(offer => offer!.Value.Price);
        if (upgrade is { } next && (stitch is null || next.Price < stitch.Price.Amount))
        {
            Finish(tailor.Upgrade(next.Item));
        }
        else if (stitch is not null)
        {
            Finish(loom.TryBuy(stitch));
        }

        return upgrade is not null || stitch is not null;
    }

    private void Pass(double minutes)
    {
        time.Pass(TimeSpan.FromMinutes(minutes));
        loop.Step();
        loop.Step();
    }

    /// <summary>Closes what shows the player something, until they own all that they were given.</summary>
    private void Settle()
    {
        for (int quiet = 0; quiet < 3; quiet++)
        {
            loop.Step();
            if (Get<IOpenWindowsGetter>().CurrentWindows.Count > 0)
            {
                Get<IWindowCloser>().CloseAllWindows();
                quiet = 0;
            }

            // New levels are celebrated in the lobby only.
            foreach (PendingRewardsPack pack in Get<IPendingRewardsProvider>().GetPendingRewards().Where(Get<IPendingRewardsKeeper>().IsWaiting))
            {
                Get<IRewarder>().GivePendingRewards(pack, RewardGivingOptions.Silent, pack.Metadata);
                quiet = 0;
            }
        }
    }

    /// <summary>The player's clock; it only moves when told.</summary>
    private sealed class SteppedTime : TimeProvider
    {
        private DateTimeOffset now = new(2030, 1, 1, 8, 0, 0, TimeSpan.Zero);

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override DateTimeOffset GetUtcNow() => now;

        public override long GetTimestamp() => now.Ticks;

        public void Pass(TimeSpan span) => now += span;
    }
}
