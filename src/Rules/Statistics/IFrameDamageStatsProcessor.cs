namespace Brightloom.Vantra.Battle.Rules.Statistics;

/// <summary>Every service bound to this is told of all hits that count, once in each frame that has some.</summary>
public interface IFrameDamageStatsProcessor
{
    /// <param name="time">On the timeline.</param>
    void Process(float time, ReadOnlySpan<DamageStat> hits);
}
