namespace Brightloom.Vantra.Meta.Rewards.Model;

/// <summary>Anything that can be granted. Derive from <see cref="Reward"/>.</summary>
public interface IReward;
