namespace Brightloom.Vantra.Meta.Experience;

/// <summary>Knows the player's level, by which features unlock.</summary>
public interface IPlayerLevelProvider
{
    /// <summary>From 1 on.</summary>
    int Level { get; }

    bool IsMaxLevel { get; }
}
