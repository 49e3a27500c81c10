namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <summary>Empty: what is owed stands in "PendingRewards". It makes the rewarder one of those who can ask for a save.</summary>
public sealed class RewarderSaveData : SaveComponent
{
    public override string Name => "Rewarder";
}
