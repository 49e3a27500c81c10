namespace Brightloom.Vantra.Meta.Rewards.Model;

/// <summary>How the player sees a grant.</summary>
public enum RewardGivingType
{
    /// <summary>Not at all: the rewards are there at once.</summary>
    Silent,

    /// <summary>In a window of their own, from which they fly to their counters.</summary>
    FullScreen,

    /// <summary>They fly from the cells that show them already.</summary>
    Animated,

    /// <summary>As a presenter decides that the options name.</summary>
    Custom,
}
