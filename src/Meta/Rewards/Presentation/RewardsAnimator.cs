using System.Numerics;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Meta.Rewards.Presentation;

/// <summary>Lets rewards fly to where they are counted.</summary>
public interface IRewardsAnimator
{
    /// <param name="positionGetter">Where on the canvas a reward begins.</param>
    /// <param name="rewardProcessingCallback">
    /// Called once for each reward: when it arrives, or as soon as it is clear that it can't be seen arriving.
    /// </param>
    Task Animate(IReadOnlyList<Reward> rewards, Func<Reward, Vector2> positionGetter, Action<Reward> rewardProcessingCallback);
}

/// <summary>Hears of rewards that are about to fly, such as to accompany them with sounds.</summary>
public interface IRewardAnimationProcessor
{
    void Preprocess(IReadOnlyList<Reward> rewards);
}

/// <inheritdoc cref="IRewardsAnimator"/>
internal sealed class RewardsAnimator(
    IWindowBuilder windows,
    IRewardViewModelProvider viewModels,
    IRewardGoalsProvider goalsProvider,
    IReadOnlyList<IRewardAnimationProcessor> processors) : IRewardsAnimator
{
    private Rng rng = new(1);

    public async Task Animate(IReadOnlyList<Reward> rewards, Func<Reward, Vector2> positionGetter, Action<Reward> rewardProcessingCallback)
    {
        foreach (IRewardAnimationProcessor processor in processors)
        {
            processor.Preprocess(rewards);
        }

        // Only when something flies: without a goal there may be no scene either, as when the player leaves the lobby.
        RewardsAnimationCanvas? canvas = null;
        var flights = new List<Task>();
        IReadOnlyList<RewardGoal> goals = goalsProvider.GetGoals();
        foreach (Reward reward in rewards)
        {
            if (goals.FirstOrDefault(goal => goal.IsGoalFor(reward)) is { } goal)
            {
                canvas ??= windows.Open<RewardsAnimationCanvas>();
                flights.Add(Fly(reward, positionGetter(reward), goal, canvas, rewardProcessingCallback));
            }
            else
            {
                Log.Info($"Skipping reward {reward} because no goal was found");
                rewardProcessingCallback(reward);
            }
        }

        await Task.WhenAll(flights);
        canvas?.Close();
    }

    /// <summary>Ends when the reward is given, whatever happens to its icons on the way.</summary>
    private async Task Fly(Reward reward, Vector2 from, RewardGoal goal, RewardsAnimationCanvas canvas, Action<Reward> give)
    {
        bool isGiven = false;
        try
        {
            IRewardViewModel looks = viewModels.GetViewModelFor(reward);
            Vector2 to = goal.Place;
            Task[] icons = [.. Enumerable.Range(0, looks.ParticleAmount).Select(_ => canvas.Fly(looks.Icon, from, Stray(), to, Land))];
            await Task.WhenAll(icons);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Flying {reward}");
        }

        if (!isGiven)
        {
            give(reward);
        }

        void Land()
        {
            if (!isGiven)
            {
                isGiven = true;
                goal.OnFirstRewardArrived();
                give(reward);
            }
        }
    }

    private Vector2 Stray() => Directions.At(rng.NextFloat(0, MathF.Tau)) * RewardsAnimationOptions.BornRadius.Draw(ref rng);
}

/// <summary>How rewards fly to their counters: lengths in units of the interface, times in seconds.</summary>
internal static class RewardsAnimationOptions
{
    /// <summary>How far around its reward an icon appears.</summary>
    public static readonly Spread BornRadius = new(30, 150);

    /// <summary>When it does: the farther out, the later.</summary>
    public static readonly Spread BornDelay = new(0.02f, 0.4f);

    public const Ease BornScaleCurve = Ease.OutBack;

    /// <summary>How long it hangs in the air before it leaves.</summary>
    public const float MoveDelay = 0.08f;

    public const float MoveSpeed = 1500;

    /// <summary>Hesitates, then is drawn in.</summary>
    public const Ease MoveCurve = Ease.InQuad;

    /// <summary>How long an icon takes to grow.</summary>
    public const float BornSeconds = 0.4f;
}
