namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>How many enemies may be alive at once, over all waves that keep to it.</summary>
public sealed class OverallMaxCreepsProvider : IGameStageTimeProcessor
{
    private OverallMaxStep[] steps = [];

    public int CreepsMaxOnSceneLimit { get; private set; } = int.MaxValue;

    /// <param name="steps">In any order; none for no limit.</param>
    public void Setup(IEnumerable<OverallMaxStep> steps)
    {
        this.steps = [.. steps.OrderBy(step => step.StartTime)];
        Process(0);
    }

    public void Process(float time)
    {
        CreepsMaxOnSceneLimit = steps.Length > 0 ? steps[0].Max : int.MaxValue;
        foreach (OverallMaxStep step in steps)
        {
            if (step.StartTime <= time)
            {
                CreepsMaxOnSceneLimit = step.Max;
            }
        }
    }
}

/// <param name="StartTime">The second of the timeline from which on it holds.</param>
public readonly record struct OverallMaxStep(float StartTime, int Max);
