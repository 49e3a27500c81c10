namespace Brightloom.Vantra.Meta.Watch;

/// <summary>The town's night watch: earns for the player while they are away.</summary>
public interface IWatch
{
    DateTime LastCollection { get; }

    /// <summary>From then on there is something to collect.</summary>
    DateTime NextCollectionTime { get; }

    /// <summary>From then on nothing more is earned.</summary>
    DateTime CapTime { get; }

    bool IsMaxCapped { get; }

    /// <summary>What has been earned since the last collection.</summary>
    List<Reward> GetPendingRewards();

    bool CanCollect();

    /// <summary>Gives what has been earned, and the watch begins anew. Nothing happens while there is nothing to collect.</summary>
    void Collect();
}
