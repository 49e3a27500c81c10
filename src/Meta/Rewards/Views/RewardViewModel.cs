namespace Brightloom.Vantra.Meta.Rewards.Views;

/// <summary>What a reward's cell shows. Each kind of reward has a provider that makes it.</summary>
public sealed record RewardViewModel : IRewardViewModel
{
    /// <summary>The amount; null shows none.</summary>
    public string? Description { get; init; }

    public bool IsSingle { get; init; }

    public required string Icon { get; init; }

    public int ParticleAmount { get; init; } = 1;

    public RewardGrade Grade { get; init; }
}
