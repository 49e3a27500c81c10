namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Counts the runs that the player has begun.</summary>
public interface IProgressionStatisticsHolder
{
    int GetTriesPerLevel(int episode);
}
