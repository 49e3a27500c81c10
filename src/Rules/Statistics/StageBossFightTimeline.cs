namespace Brightloom.Vantra.Battle.Rules.Statistics;

/// <summary>How long the boss fights of this run took; pauses count as well.</summary>
public sealed class StageBossFightTimeline(World world) : IBossFightListener
{
    private readonly List<float> ended = [];
    private double? start;

    /// <summary>In seconds; the last may still go on.</summary>
    public IReadOnlyList<float> Durations => start is null ? ended : [.. ended, SecondsSoFar];

    private float SecondsSoFar => (float)(world.Now - start!.Value);

    public void OnStartFight() => start = world.Now;

    public void OnEndFight()
    {
        if (start is not null)
        {
            ended.Add(SecondsSoFar);
            start = null;
        }
    }
}
