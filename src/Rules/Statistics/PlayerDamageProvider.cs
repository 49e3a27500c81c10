namespace Brightloom.Vantra.Battle.Rules.Statistics;

/// <summary>All damage that the hero has dealt in this run.</summary>
public sealed class PlayerDamageProvider(World world) : IFrameDamageStatsProcessor
{
    /// <summary>The health that enemies have really lost.</summary>
    public PlayerDamageRegistry Actual { get; } = new(world);

    /// <summary>What the hits were worth, before any defence and however little health was left.</summary>
    public PlayerDamageRegistry Full { get; } = new(world);

    public WaveDamage ByWave { get; } = new();

    public void Process(float time, ReadOnlySpan<DamageStat> hits)
    {
        foreach (ref readonly DamageStat hit in hits)
        {
            if (hit.Victim == TeamId.Enemy)
            {
                Actual.Register(time, new PlayerDamage(hit.ActualDamage, hit.Source));
                Full.Register(time, new PlayerDamage(hit.FullDamage, hit.Source));
                ByWave.Add(hit);
            }
        }
    }
}

/// <param name="Source">The id of the skill that dealt it, or whatever else its <see cref="DamageSource"/> says.</param>
public readonly record struct PlayerDamage(float Value, string Source);

/// <summary>Damage of the hero by time and source.</summary>
public sealed class PlayerDamageRegistry(World world) : FrameValueRegistry<PlayerDamage>(world)
{
    private readonly HalfMinutes halfMinutes = new();

    public float Total { get; private set; }

    public IReadOnlyList<float> By30Seconds => halfMinutes.Sums;

    /// <summary>In the order in which they first hit.</summary>
    public IEnumerable<string> Sources => Timeline.Select(entry => entry.Value.Source).Distinct();

    public override void Register(float time, PlayerDamage value)
    {
        base.Register(time, value);
        halfMinutes.Add(time, value.Value);
        Total += value.Value;
    }

    public float GetPerSecond(float period) => SumForLast(period, damage => damage.Value) / period;

    public float GetFromStart(float end) => SumFromStart(end, damage => damage.Value);

    public float GetFromStart(float end, string source) => SumFromStart(end, damage => damage.Source == source ? damage.Value : 0);

    /// <summary>Which part of all damage came from one source, from 0 to 1.</summary>
    public float GetShare(float end, string source) => GetFromStart(end) is > 0 and var all ? GetFromStart(end, source) / all : 0;
}
