namespace Brightloom.Vantra.Meta.Rewards.Model;

/// <summary>
/// A reward as tables and saves write it. Each class carries a <see cref="RewardConfigAttribute"/>, has a constructor
/// without parameters for JSON and one marked with <see cref="CsvConfigConstructorAttribute"/>.
/// </summary>
public abstract class RewardConfig
{
    public abstract Reward CreateReward();
}
