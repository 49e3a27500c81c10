namespace Brightloom.Vantra.Battle.Rules.Statistics;

/// <summary>When the enemies of this run were beaten. How many there are, <see cref="KilledEnemies"/> knows.</summary>
public sealed class KilledEnemiesProvider : IFrameDamageStatsProcessor
{
    private readonly HalfMinutes halfMinutes = new();

    public IReadOnlyList<float> By30Seconds => halfMinutes.Sums;

    public void Process(float time, ReadOnlySpan<DamageStat> hits)
    {
        foreach (ref readonly DamageStat hit in hits)
        {
            if (hit is { Victim: TeamId.Enemy, IsDeadly: true })
            {
                halfMinutes.Add(time, 1);
            }
        }
    }
}
