namespace Brightloom.Vantra.Meta.Rewards.Model;

/// <summary>Makes rewards from the cells of tables.</summary>
public interface IRewardConfigFactory
{
    /// <summary>Null, with a warning, for an unknown type. An amount that isn't a number counts as 1.</summary>
    RewardConfig? Create(string? type, string? subtype, string? amount);
}
