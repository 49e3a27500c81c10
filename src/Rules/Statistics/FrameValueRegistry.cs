namespace Brightloom.Vantra.Battle.Rules.Statistics;

/// <summary>Something that was measured.</summary>
/// <param name="Time">On the timeline of the run, which stands still while a boss lives.</param>
/// <param name="Now">In the time of the battle, which goes on.</param>
public readonly record struct FrameValue<T>(T Value, float Time, double Now);

/// <summary>All that was measured of one kind in a run, in its order.</summary>
public class FrameValueRegistry<T>(World world)
{
    // Enough for a long night: it shouldn't grow in the middle of a fight.
    private readonly List<FrameValue<T>> timeline = new(1 << 16);

    public IReadOnlyList<FrameValue<T>> Timeline => timeline;

    public virtual void Register(float time, T value) => timeline.Add(new FrameValue<T>(value, time, world.Now));

    /// <param name="period">In seconds before now.</param>
    public float SumForLast(float period, Func<T, float> amount)
    {
        double start = world.Now - period;
        float sum = 0;
        for (int i = timeline.Count - 1; i >= 0 && timeline[i].Now >= start; i--)
        {
            sum += amount(timeline[i].Value);
        }

        return sum;
    }

    /// <summary>What came up to a moment of the timeline, and at it: a whole boss fight is one.</summary>
    public float SumFromStart(float end, Func<T, float> amount) =>
        timeline.TakeWhile(entry => entry.Time <= end).Sum(entry => amount(entry.Value));
}

/// <summary>Sums for every 30 seconds of the timeline.</summary>
public sealed class HalfMinutes
{
    private readonly List<float> sums = [];

    public IReadOnlyList<float> Sums => sums;

    public void Add(float time, float amount)
    {
        int index = (int)(time / 30);
        while (sums.Count <= index)
        {
            sums.Add(0);
        }

        sums[index] += amount;
    }
}
