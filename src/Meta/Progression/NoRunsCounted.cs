namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Nothing can be won or lost in an arena yet, so no visit to it counts as a try.</summary>
internal sealed class NoRunsCounted : IProgressionStatisticsHolder
{
    public int GetTriesPerLevel(int episode) => 0;
}
