namespace Brightloom.Vantra.Meta.Rewards.Presentation;

/// <summary>Hears of rewards that are about to fly, such as to accompany them with sounds.</summary>
public interface IRewardAnimationProcessor
{
    void Preprocess(IReadOnlyList<Reward> rewards);
}
