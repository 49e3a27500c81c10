namespace Brightloom.Vantra.Meta.Rewards.Kinds;

/// <summary>How a reward looks.</summary>
public interface IRewardViewModel
{
    /// <summary>One thing of its own, not a heap of equal ones.</summary>
    bool IsSingle { get; }

    /// <summary>The name of a picture.</summary>
    string Icon { get; }

    /// <summary>How many of the picture fly to the counter.</summary>
    int ParticleAmount { get; }
}
