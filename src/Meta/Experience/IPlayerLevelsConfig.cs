namespace Brightloom.Vantra.Meta.Experience;

/// <summary>What each level of the player takes.</summary>
[Config("exp_levels", typeof(PlayerLevelsConfig))]
public interface IPlayerLevelsConfig
{
    int MaxLevel { get; }

    /// <summary>Experience to collect in the level below to reach this one.</summary>
    int GetExpForLevel(int level);
}
