namespace Brightloom.Vantra.Meta.Gifts;

/// <summary>What a calendar holds for one of its days.</summary>
/// <param name="Day">Counted from 1.</param>
public sealed record Gift(int Day, IReadOnlyList<Reward> Rewards, GiftStatus Status);

public enum GiftStatus
{
    Claimed,
    ReadyToClaim,

    /// <summary>Its day hasn't come yet, or the player missed it.</summary>
    Closed,
}
