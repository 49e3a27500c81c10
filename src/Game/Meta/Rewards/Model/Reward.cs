namespace Brightloom.Vantra.Meta.Rewards.Model;

/// <summary>
/// Something the player is given. Rewards of one kind with equal values are interchangeable: what is owed is found by value.
/// A new kind is a record of this, a <see cref="RewardConfig"/> and the classes in the folder Kinds.
/// </summary>
public abstract record Reward : IReward
{
    /// <summary>The form for files; it makes an equal reward again.</summary>
    public abstract RewardConfig CreateConfig();
}
