using Brightloom.Framework.Time;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Watch;

namespace Brightloom.Vantra.Tutorial.Lobby;

/// <summary>The night-watchman has something in his basket when the player first meets him.</summary>
[Tutorial]
internal sealed class WatchTutorial(ITutorialLobbyConfig config, IWatch watch, IWatchConfigurator configurator, ITimeProvider time) : LobbyTutorial("watch")
{
    public override bool BlocksSave => true;

    public override bool RequireConnection => true;

    public override bool ShowsPlaceOffline => true;

    protected override void PrepareSteps()
    {
        AddStep("Watch unlocked", "watch_unlocked").Announce(Feature).WithAction(FillBasket);
        AddTap("Watch button", "watch_open", "watch");
        AddTap("Claim watch", "watch_claim", "watch_claim");
    }

    /// <summary>It may hold more than that already.</summary>
    private void FillBasket()
    {
        if (time.CurrentTime - watch.LastCollection < config.WatchTime)
        {
            configurator.SetWatchTime(config.WatchTime);
        }
    }
}

/// <summary>The watchman can be sent on an extra round.</summary>
[Tutorial]
internal sealed class QuickEarningsTutorial(IQuickEarnings quickEarnings, IEnergy energy, IRewarder rewarder)
    : LobbyTutorial("quick_earnings")
{
    /// <summary>More than the round costs: what is left is enough for a night.</summary>
    private const int EnergyToBegin = 15;

    /// <summary>After all others.</summary>
    public override Priority Priority => Priority.Simple - 1;

    public override bool RequireConnection => true;

    public override bool ShowsPlaceOffline => true;

    protected override void PrepareSteps()
    {
        AddStep("Quick earnings unlocked", "watch_qe_unlocked").Announce(Feature);
        if (quickEarnings.GetAmountOfTriesForEnergyLeft() < 1)
        {
            // The player has found the way there by themselves.
            return;
        }

        AddTap("Quick earnings unlocked", "watch_qe_open", "watch", isTechnical: true);
        AddTap("quick earnings", "first_qe_claim", "quick_earnings").WithAction(EnsureEnergy);
        AddTap("quick earnings", "qe_energy_claim", "quick_earnings_play");
    }

    private void EnsureEnergy()
    {
        int missing = EnergyToBegin - energy.CurrentValue;
        if (missing > 0)
        {
            rewarder.GiveReward(new EnergyReward(missing), RewardGivingOptions.Silent, new RewardsMetadata { Source = "tutorial" });
        }
    }
}
