/*
 * Plays reward sounds from two sources: Preprocess handles the flight, and an injected listener
 * handles the moment a reward is processed. They share no state, so a reward without a goal has no
 * flight sound but can still have its collect sound.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Rewards.Presentation;

/// <summary>Lets rewards be heard: when they take off, when they are drawn in, and when they are counted.</summary>
internal sealed class SoundRewardsProcessor(ISoundProvider sounds, IRewardGoalsProvider goalsProvider, Waits waits) : IRewardAnimationProcessor
{
    public void Preprocess(IReadOnlyList<Reward> rewards)
    {
        IReadOnlyList<RewardGoal> goals = goalsProvider.GetGoals();
        // The same goal test as in RewardsAnimator, so that only what really flies is heard
        // flying.
        Reward[] flying = [.. rewards.Where(reward => goals.Any(goal => goal.IsGoalFor(reward)))];
        foreach (Reward reward in flying)
        {
            TryPlay(reward.Sound.Flight);
        }

        if (flying.Length > 0)
        {
            PlayWhenDrawnIn().Forget();
        }
    }

    [Inject]
    private void Listen(IRewardEventsEmitter rewards) => rewards.RewardProcessed += (reward, givingType, _) =>
    {
        if (givingType != RewardGivingType.Silent)
        {
            TryPlay(reward.Sound.Collect);
        }
    };

    private async Task PlayWhenDrawnIn()
    {
        // 0.02 + 0.4 + 0.08 = 0.5 seconds: the earliest an icon can be born, grown and done
        // hanging.
        await waits.UnscaledSeconds(
            RewardsAnimationOptions.BornDelay.Least + RewardsAnimationOptions.BornSeconds + RewardsAnimationOptions.MoveDelay);
        sounds.TryPlaySound("rewards_collect");
    }

    private void TryPlay(string? sound)
    {
        if (sound is not null)
        {
            sounds.TryPlaySound(sound);
        }
    }
}
