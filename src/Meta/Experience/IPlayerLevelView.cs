namespace Brightloom.Vantra.Meta.Experience;

/// <summary>Shows the player's level and the way to the next one, from 0 to 1.</summary>
public interface IPlayerLevelView
{
    void Init(int level, float progress);

    void UpdateLevel(int level);

    /// <summary>Over when the bar has moved there.</summary>
    Task UpdateProgress(float progress);
}
