/*
 * Plays the game day by day without its battles and records in Month how the player fares. PlayDay
 * lets the time since the last session pass, collects what has gathered, and then spends, plays
 * and claims until the day's minutes are used up. Play picks a story night or, through TryTrial, a
 * trial; chances from LedgerNights and the seeded generator decide it, and Fight reports the
 * result to the game. Fight also moves the game's clock and the counts of minutes and hours, on
 * which the length of a day rests. Count keeps the defeats that tell Play when to step back.
 */
using Brightloom.Engine.Maths;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Rules.Stats;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Gifts.DailyBounties;
using Brightloom.Vantra.Meta.Gifts.RookieLogin;
using Brightloom.Vantra.Meta.Missions;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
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
    /// <summary>
    /// The whole day on the clock, unlike Month.MinutesPerDay, which is the part of it that is
    /// spent playing.
    /// </summary>
    private const int MinutesPerDay = 24 * 60;

    /// <summary>Nobody begins one with fewer minutes left.</summary>
    private const int ShortestRun = 5;

    /// <summary>Between two nights, to collect and to spend.</summary>
    private const double MinutesInTown = 2;

    private readonly LedgerGame game;
    private readonly LedgerShopper shopper;
    /// <summary>
    /// All luck drawn in this class comes from here, so one more or one less draw shifts all that
    /// follow. It is passed by ref, which is why it can't be readonly.
    /// </summary>
    private Rng rng;
    /// <summary>
    /// Time spent in fights and in town since the beginning, without the pauses between days. Zero
    /// means that nothing has been played yet.
    /// </summary>
    private double hours;
    /// <summary>
    /// Keeps its value overnight, because the next PlayDay works out the pause from it before
    /// setting it to zero.
    /// </summary>
    private double minutesToday;
    private int defeats;
    /// <summary>
    /// Defeats at the newest night that still count towards being stuck; unlike defeats, Play may
    /// lower it without a win.
    /// </summary>
    private int triesLost;
    /// <summary>
    /// The strength at the latest defeat in the newest night, or 0 after a win.
    /// </summary>
    private double lastStrength;

    public LedgerPlayer(uint seed, double minutesPerDay, ResourceFiles resources)
    {
        Month = new PlayedMonth { MinutesPerDay = minutesPerDay };
        rng = new Rng(seed);
        game = new LedgerGame(resources);
        shopper = new LedgerShopper(game);
        // Subscribed before the first Settle, so that what the game gives at the start is counted
        // too. Refunds are left out, as they are no income.
        game.Get<IRewardEventsEmitter>().RewardProcessed += (reward, _, metadata) =>
        {
            if (reward is CurrencyPackReward { IsRefund: false, PackSummary: { CurrencyType: SoftCurrency, BaseAmount: var amount } })
            {
                Month.GoldBySource[metadata.Source!] = Month.GoldBySource.GetValueOrDefault(metadata.Source!) + amount;
            }
        };
        game.Settle();
    }

    public PlayedMonth Month { get; }

    /// <summary>
    /// Read anew each time, since a win can raise it in the middle of a day. It can be greater than
    /// the number of stages, which Play allows for.
    /// </summary>
    private int Night => game.Get<ICurrentEpisodeProvider>().LastOpenedEpisode.Number;

    private IEnumerable<Mission> FirstWeek => game.Get<ISevenDaysMissionsProvider>().Items.Cast<Mission>().OrderBy(goal => goal.Day);

    private int Attack => game.Get<IPlayerStatsGetter>().Attack;

    private int Health => (int)game.Get<IPlayerStatsGetter>().Health;

    public void PlayDay()
    {
        // Skipped on the first day. Later the rest of yesterday is split around one visit: after
        // 40 minutes of play, 700 minutes pass, the basket is emptied, and another 700 pass.
        if (hours > 0)
        {
            // In the morning only a look into the basket.
            game.Pass((MinutesPerDay - minutesToday) / 2);
            TakeWhatWaits();
            game.Pass((MinutesPerDay - minutesToday) / 2);
            // Comes before the collecting, which could already fulfil some of the goals that are
            // to be listed as ahead.
            OpenDay();
            TakeWhatWaits();
        }

        minutesToday = 0;
        // A run that has begun is finished, so a day may take longer: with 30 minutes, wins in
        // nights 1 and 2 take 10.5 and 12, and the 7.5 that are left still allow a third run.
        while (Month.MinutesPerDay - minutesToday > ShortestRun)
        {
            shopper.Spend();
            Play();
            if (Night >= 2)
            {
                EmptyBasket();
            }

            ClaimGoals();
        }

        // What the last run brought is spent too, so that the evening's figures show the hero as
        // strong as the gold allows.
        shopper.Spend();
        ClaimGoals();
        // When the week's goals are no longer offered, the list from the last evening that had
        // them stays.
        Month.MissedGoals = FirstWeek.Any() ? [.. FirstWeek.Where(goal => !goal.IsCompleted).Select(NameOf)] : Month.MissedGoals;
        Month.Evenings.Add(new Evening(game.Get<IPlayerLevelProvider>().Level, Attack, Health, (int)game.Get<IWallet>().GetAmountOf<SoftCurrency>()));
    }

    public void Dispose() => game.Dispose();

    private static string NameOf(Mission goal) => $"{goal.Day} {goal.Config.Id}";

    /// <summary>A little more of the health than of the attack can be missing before it hurts.</summary>
    private double StrengthFor(int night)
    {
        int later = night - 1;
        // Night 1 asks for 10, night 3 for 10 * (1 + 1.2 + 0.24) = 24.4. That is the attack; ten
        // times as much is asked of the health.
        double recommended = 10 * (1 + (0.6 * later) + (0.06 * later * later));
        double attack = Attack / recommended, health = Health / (10 * recommended);
        // The mean of the geometric mean and the weaker of the two, so a gap in one is only partly
        // made up by the other: 1 and 0.64 give (0.8 + 0.64) / 2 = 0.72.
        return (Math.Sqrt(attack * health) + Math.Min(attack, health)) / 2;
    }

    private void Play()
    {
        ICurrentEpisodeProvider story = game.Get<ICurrentEpisodeProvider>();
        // Once the last stage is won, last is greater than front; then trials come first, and the
        // final night is repeated if none is fit.
        int last = story.LastOpenedEpisode.Number, front = Math.Min(last, game.Get<IStagesProgressionConfig>().TotalStages);
        double strength = StrengthFor(front);

        // Who has lost twice goes back to a night that pays until they are clearly stronger.
        bool isStuck = triesLost >= 2 && strength < 1.15 * lastStrength;
        // After two defeats, the later at a strength of 0.8, the player is stuck until 0.92. Then
        // 2 % 2 = 0 grants two new tries, while a single defeat stays counted.
        triesLost = isStuck ? triesLost : triesLost % 2;
        if ((isStuck || last > front) && TryTrial())
        {
            return;
        }

        int night = isStuck ? Math.Max(1, front - 1) : front;
        // Must come before Earn, which hands the game's current episode to the loot and the
        // rewards.
        game.Get<ICurrentEpisodeSelector>().Select(night);
        game.Finish(game.Get<IShop>().TryBuy(new ShopTransactionArgs(new BattleTicket(), () => new RewardsMetadata { Source = "episode" })));

        // Worked out again, because a stuck player goes to an easier night than the one that
        // strength was measured for.
        double odds = StrengthFor(night);
        bool isWon = rng.NextFloat() < LedgerNights.ChanceAlone(odds);
        // One revival at most, and not in a night that is repeated for its pay. At odds of 1 the
        // second draw wins with (0.95 - 0.66) / 0.34 = 0.85, which brings both draws together to
        // 0.95.
        if (!isWon && night == front && game.Get<IRevival>().HasEnoughCoinsToRevive(1) && last > 1)
        {
            game.Finish(game.Get<IRevival>().TryRevive(tryNumber: 1, episodeTry: 1));
            isWon = rng.NextFloat() < LedgerNights.ChanceAfterRevival(odds);
        }

        float share = isWon ? 1 : rng.NextFloat(0.5f, 0.95f);
        // Worked out before Fight reports the result, so it rests on the game as it was during the
        // night; it is handed over afterwards.
        IReadOnlyList<Reward> earned = Earn(night, share, isWon);
        Fight(night, share, isWon);
        game.Get<IRewarder>().GiveRewards(earned, RewardGivingOptions.Silent, new RewardsMetadata { Source = "episode" });
        // Repeated nights count neither as wins nor as defeats. Here last is still the value from
        // before the fight, even if a win has opened the next night.
        if (night == front && last == front)
        {
            Count(isWon, strength);
        }

        game.Settle();
        // Each chest is settled before the next is tried, so that its rewards are owned by then.
        while (game.Get<IProgressionChests>().TryToClaim())
        {
            game.Settle();
        }
    }

    /// <summary>The easiest one that is left, unless it is too hard.</summary>
    private bool TryTrial()
    {
        ITrialsProgression trials = game.Get<ITrialsProgression>();
        // Goes from the earliest night up to the one before the newest, and not at all before
        // night 3 is open.
        for (int night = 1; night < Night && Night >= 3; night++)
        {
            string id = game.Get<IStagesProgressionConfig>().GetStageByNumber(night).Id;
            int stage = trials.Get(id).Difficulties.FindIndex(trial => trial.State == TrialProgressionState.Opened);
            // Takes the first open stage with at least even odds, which by the table of wins needs
            // about 0.91 of the strength asked for. FindIndex gives -1 where no stage is open.
            if (stage >= 0 && LedgerNights.ChanceAlone(StrengthFor(night) / TrialsBench.Needed[stage]) is >= 0.5 and double chance)
            {
                bool isWon = rng.NextFloat() < chance;
                game.Get<ICurrentEpisodeSelector>().Select(night);
                Fight(night, isWon ? 1 : rng.NextFloat(0.5f, 0.95f), isWon);
                if (isWon)
                {
                    // The reward is claimed once the stage is complete, and opening the next one
                    // lets a later call find it.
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

    /// <summary>A night, or the share of it that was played: it takes its time, and counts for all goals.</summary>
    private void Fight(int night, float share, bool isWon)
    {
        game.Get<IStageEventsInvoker>().InvokeStartStage();
        // Half of night 4 takes 11.5 * 0.5 + 2 = 7.75 minutes. The clock moves before the result
        // is tracked, so the game books it at the end of the fight.
        double minutes = (LedgerNights.Minutes(night) * share) + MinutesInTown;
        game.Pass(minutes);
        minutesToday += minutes;
        hours += minutes / 60;
        // Three bosses spread over the night and rounded down: a share of 0.5 gives 1, 0.7 gives
        // 2, and only a whole night gives 3.
        int frays = LedgerNights.FraysIn(night, share), bosses = (int)(3 * share);
        game.Get<IStagesProgressionTracker>().Track(isWon
            ? BattleResult.Victory(frays, bosses, [SkillTypes.DartEvo])
            : BattleResult.Defeat((int)(share * LedgerNights.SecondsOfTimeline(night)), frays, bosses, []));
    }

    /// <summary>
    /// Called after Fight, so hours already includes this night. The strength is the one from
    /// before the night, which Play later compares with.
    /// </summary>
    private void Count(bool isWon, double strength)
    {
        (defeats, triesLost, lastStrength) = isWon ? (0, 0, 0) : (defeats + 1, triesLost + 1, strength);
        Month.MostDefeats = Math.Max(Month.MostDefeats, defeats);
        if (isWon)
        {
            Month.Won.Add(hours);
        }
    }

    /// <summary>What the hero brings home, as the stage counts it.</summary>
    private IReadOnlyList<Reward> Earn(int night, float share, bool isWon)
    {
        var gold = new PlayerGold(new StatModifiers());
        var designs = new PlayerDraft();
        var items = new PlayerRandomEquip();
        gold.Add(LedgerNights.GoldIn(night, share));
        IBossLoot loot = new EpisodeBossLoot(game.Get<IStageRewardConfig>(), game.Get<ICurrentEpisodeProvider>());
        // One design and one item for each boss beaten, by the same rounding as in Fight. Each
        // draw is told what has been found so far.
        for (int boss = 1; boss <= (int)(3 * share); boss++)
        {
            designs.Add(loot.Drafts.Draw(ref rng, designs.Value));
            items.Add(loot.RandomEquips.Draw(ref rng, items.Value));
        }

        return new StageRewardsProvider(game.Get<IStageRewardConfig>(), gold, designs, items, game.Get<ICurrentEpisodeProvider>(), game.Get<IRevivalConfig>())
            .GetRewardsInEpisode(isLost: !isWon);
    }

    /// <summary>The watchman's; a mark invites to it after each night.</summary>
    private void EmptyBasket()
    {
        game.Get<IWatch>().Collect();
        game.Settle();
    }

    private void TakeWhatWaits()
    {
        EmptyBasket();
        if (Night >= 2)
        {
            // The start is recorded first, since the current day that is claimed next is counted
            // by the same gifts.
            game.Get<IRookieLoginGifts>().RecordStart();
            game.Finish(game.Get<IRookieLoginGifts>().ClaimRewards(game.Get<IRookieLoginGifts>().CurrentDay));
            EmptyVault();
            shopper.TakeGifts();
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
            // The level is read again for each row, so a level gained from one reward already
            // counts for the next.
            if (row.Level <= game.Get<IPlayerLevelProvider>().Level && !vault.IsRewardCollected(0, CryptoVaultColumnType.Free, row.Stage))
            {
                game.Finish(vault.CollectReward(0, CryptoVaultColumnType.Free, row.Stage));
            }
        }
    }

    /// <summary>Each day of a newcomer's week brings new goals; some may have been reached before.</summary>
    private void OpenDay()
    {
        int day = game.Get<ISevenDaysMissionsProvider>().OpenedDay;
        // A day without goals adds no list, whereas a day whose goals are all reached adds an
        // empty one.
        if (FirstWeek.Any(goal => goal.Day == day))
        {
            Month.GoalsAhead.Add([.. FirstWeek.Where(goal => goal.Day == day && !goal.IsCompleted).Select(NameOf)]);
        }
    }

    /// <summary>Missions and achievements pay what they promise, and so do the chests of their points.</summary>
    private void ClaimGoals()
    {
        if (Night >= 2)
        {
            game.Get<ISevenDaysMissionsProvider>().RecordStart();
        }

        foreach (IQuestsProvider goals in game.Get<IReadOnlyList<IMissionsProvider>>().Where(IsOpen).Append<IQuestsProvider>(game.Get<IAchievementsProvider>()))
        {
            // Searched from the start after each claim, because settling can complete further
            // goals. The loop ends as ClaimReward takes the mark of an unclaimed reward from the
            // goal.
            while (goals.Items.FirstOrDefault(CanClaim) is { } goal)
            {
                goals.ClaimReward(goal);
                game.Settle();
            }

            // Achievements are no IMissionsProvider and so have no chests here; the empty list
            // stands in for them.
            foreach (MissionChest chest in (goals as IMissionsProvider)?.Chests.Chests ?? [])
            {
                ((IMissionsProvider)goals).Chests.ClaimChest(chest);
                game.Settle();
            }
        }

        // A reached goal of a later day has to wait until that day opens; achievements, which have
        // no day, need just the unclaimed reward.
        bool CanClaim(Quest goal) => goal.HasNotClaimedReward && (goal is not Mission mission || game.Get<ISevenDaysMissionsProvider>().DayOpened(mission.Day));
        bool IsOpen(IMissionsProvider missions) => Night >= (missions.Type == MissionType.SevenDays ? 2 : 3);
    }
}
