namespace Brightloom.Vantra.Meta.Progression;

public interface ICurrentEpisodeNumberProvider
{
    /// <summary>Which episode the running stage counts as, or the one that the next run plays.</summary>
    int GetCurrentEpisodeNumber();
}
