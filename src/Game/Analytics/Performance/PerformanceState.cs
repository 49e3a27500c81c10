/*
 * The order matters, as TunerAnnotation sends each value plus one.
 */
namespace Brightloom.Vantra.Analytics.Performance;

public enum PerformanceState
{
    Lobby,
    Episode,
    Loading,
    LoadingEpisode,
}
