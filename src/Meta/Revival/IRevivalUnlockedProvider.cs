namespace Brightloom.Vantra.Meta.Revival;

/// <summary>Knows whether the player has come far enough to have the hero revived, and could pay for it.</summary>
public interface IRevivalUnlockedProvider
{
    /// <param name="tryNumber">Which revival of the run it would be, from 1.</param>
    bool IsUnlocked(int tryNumber);
}
