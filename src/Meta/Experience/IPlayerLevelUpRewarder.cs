namespace Brightloom.Vantra.Meta.Experience;

/// <summary>Celebrates a new level of the player.</summary>
public interface IPlayerLevelUpRewarder
{
    /// <summary>The player has reached the level: from now on its rewards are theirs, even if the game ends before they see them.</summary>
    void RegisterRewardsFor(int level);

    /// <summary>Shows the level with its rewards and gives them. Over when the player has seen enough.</summary>
    Task GiveRewardsFor(int level);
}
