namespace Brightloom.Vantra.Meta.Rewards.Model;

/// <summary>Anything that can be granted. Derive from <see cref="Reward"/>.</summary>
public interface IReward;

/// <summary>
/// Something the player is given. Rewards of one kind with equal values are interchangeable: what is owed is found by value.
/// A new kind is one file like that of <see cref="Energy.EnergyReward"/>: how it is written, what it does, looks and reads like.
/// It flies to the <see cref="Presentation.TypedRewardGoal{T}"/> on its counter.
/// </summary>
public abstract record Reward : IReward
{
    protected internal virtual RewardSound Sound => RewardSound.None;

    /// <summary>The key of the name of a thing that is worth a look of its own; null for what flies by, such as gold.</summary>
    protected internal virtual string? ShownName => null;

    /// <summary>The form for files; it makes an equal reward again.</summary>
    public abstract RewardConfig CreateConfig();
}

/// <summary>How a reward is heard; "SoundTable.json" has the sounds.</summary>
/// <param name="Flight">When it takes off to its counter.</param>
/// <param name="Collect">When it is counted.</param>
public readonly record struct RewardSound(string? Flight, string? Collect)
{
    public static RewardSound None => default;

    /// <summary>Two sounds that are named alike: "coin_reward" and "coin_reward_collect".</summary>
    public static RewardSound Pair(string flight) => new(flight, flight + "_collect");
}
