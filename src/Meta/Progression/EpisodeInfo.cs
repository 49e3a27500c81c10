/*
 * Describes an episode; those still to come share one id and differ by number.
 */
namespace Brightloom.Vantra.Meta.Progression;

/// <inheritdoc cref="IEpisodeInfo"/>
public sealed record EpisodeInfo(int Number, string Id, bool IsComingSoon = false) : IEpisodeInfo
{
    public static EpisodeInfo ComingSoon(int number) => new(number, "episode.comingsoon", true);
}
