namespace Brightloom.Vantra.Meta.Features;

/// <summary>A feature that opens when the player reaches an episode.</summary>
public interface IEpisodeDependentFeature : IMetaFeature
{
    int UnlockInEpisode { get; }
}
