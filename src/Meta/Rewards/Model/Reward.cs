namespace Brightloom.Vantra.Meta.Rewards.Model;

/// <summary>Anything that can be granted. Derive from <see cref="Reward"/>.</summary>
public interface IReward;

/// <summary>
/// Something the player is given. Rewards of one kind with equal values are interchangeable: what is owed is found by value.
/// A new kind is a record of this, a <see cref="RewardConfig"/>, and a class for each base that it needs: what it does, its
/// looks, its texts. It flies to the <see cref="Presentation.TypedRewardGoal{T}"/> on its counter and is heard through the
/// table of <see cref="Presentation.SoundRewardsProcessor"/>. <see cref="Energy.EnergyReward"/> has it all in one file.
/// </summary>
public abstract record Reward : IReward
{
    /// <summary>The form for files; it makes an equal reward again.</summary>
    public abstract RewardConfig CreateConfig();
}
