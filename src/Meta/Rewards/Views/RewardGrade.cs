namespace Brightloom.Vantra.Meta.Rewards.Views;

/// <summary>How precious a reward is: the colour of its cell.</summary>
public enum RewardGrade
{
    Normal,
    Good,
    Better,
    Epic,
    Legendary,
}
