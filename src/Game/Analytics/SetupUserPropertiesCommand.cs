/*
 * Sets the user properties that describe the player's present state. SetupUserPropertiesCommand
 * sets the user id first, gathers fresh values in a dictionary, fills the gaps from those reported
 * before and then sends them all. SetupLifetimePropertiesCommand looks after the values tied to
 * the first session and renews lt_days daily through the scheduler.
 */
using System.Globalization;
using Brightloom.Framework.Analytics.Properties;
using Brightloom.Framework.Analytics;
using Brightloom.Framework.FirstSession;
using Brightloom.Framework.Id;
using Brightloom.Framework.Time;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Growth;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Analytics;

/// <summary>Tells the analytics who plays, what they own and how far they are; the routers report what changes afterwards.</summary>
public sealed class SetupUserPropertiesCommand(
    IAnalytics analytics,
    IAnalyticsDataProvider reported,
    IUserIdProvider user,
    IWallet wallet,
    IEnergy energy,
    IPlayerLevelProvider player,
    ICurrentEpisodeProvider episodes,
    IPlayerStatsGetter hero,
    IProgressionStatisticsHolder tries,
    IEvolvedStatsAmountProvider evolved,
    IActivePerksProvider perks) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        analytics.SetUserId(user.GetUserId());
        var current = new Dictionary<string, object?>
        {
            ["res_soft_balance"] = (int)wallet.GetAmountOf<SoftCurrency>(),
            ["res_hard_balance"] = (int)wallet.GetAmountOf<HardCurrency>(),
            ["res_energy_balance"] = energy.CurrentValue,
            ["lvl_main"] = player.Level,
            ["lvl_episode"] = episodes.LastOpenedEpisode.Number,
            ["char_hp"] = hero.Health,
            ["char_atk"] = hero.Attack,
            ["char_def"] = hero.Defence,
            ["current_episode_attempts"] = tries.GetTriesPerLevel(episodes.LastOpenedEpisode.Number),
            ["total_episode_attempts"] = tries.TotalEpisodesTries,
            ["lvl_evolve"] = evolved.TotalUpgrades,
            ["lvl_atom_evolve"] = perks.TotalPerks,
        };

        // The others are as they were reported last, perhaps in an earlier run.
        foreach (UserPropertyData property in reported.UserProperties)
        {
            // TryAdd leaves a fresh value alone: with lvl_main at 5 now and 4 reported before, 5
            // is sent. Assigning here would bring old values back.
            current.TryAdd(property.Key, property.Value);
        }

        // Nothing was ever bought.
        current.TryAdd("ltv", 0);

        // Sending waits until the loop over the reported properties is done, so that loop can't be
        // disturbed if setting a property changes them.
        foreach ((string key, object? value) in current)
        {
            analytics.SetUserProperty(key, value);
        }
    }
}

/// <summary>Reports since when the player has the game, and each day for how long.</summary>
public sealed class SetupLifetimePropertiesCommand(
    IAnalytics analytics,
    IAnalyticsDataProvider reported,
    IFirstSessionInfoProvider firstSession,
    ILifetimeDraftsProvider drafts,
    IScheduler scheduler) : ExecutableCommand
{
    private const string FirstDay = "c_date";

    protected override void ExecuteInternal()
    {
        ReportDays();
        // All is true for an empty set, so a player with nothing reported gets both values; once
        // c_date is there, neither is sent.
        if (reported.UserProperties.All(property => property.Key != FirstDay))
        {
            analytics.SetUserProperty(FirstDay, firstSession.GetFirstSessionTime().ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
            analytics.SetUserProperty("lt_drafts", drafts.TotalLifetimeDrafts);
        }
    }

    private void ReportDays()
    {
        analytics.SetUserProperty("lt_days", firstSession.GetDaysSinceInstall());
        // Each call plans the next one, so executing the command twice would leave two such chains
        // running.
        scheduler.ScheduleIn(firstSession.GetTimeTillNextDaySinceInstall(), ReportDays);
    }
}
