namespace Brightloom.Vantra.Analytics.Performance;

/// <summary>What the game is doing while its speed is measured.</summary>
/// <param name="Episode">-1 outside an episode.</param>
/// <param name="EpisodeTime">Seconds into the episode.</param>
public readonly record struct PerformanceAnnotation(int Episode, float EpisodeTime, PerformanceState State);
