namespace Brightloom.Vantra.Analytics.Performance;

/// <summary>What the game is doing while its speed is measured.</summary>
/// <param name="Episode">-1 outside an episode.</param>
/// <param name="EpisodeTime">Seconds into the episode.</param>
public readonly record struct PerformanceAnnotation(int Episode, float EpisodeTime, PerformanceState State);

public enum PerformanceState
{
    Lobby,
    Episode,
    Loading,
    LoadingEpisode,
}

/// <summary>Loadings that are measured together.</summary>
public enum PerformanceGroup
{
    Launch,
    Game,
}

/// <summary>
/// An annotation in the numbers that the service knows, each counted from 1; 0 says nothing.
/// </summary>
/// <param name="Episode">Episodes 0 to 10.</param>
/// <param name="EpisodeTime">Half minutes, up to a quarter of an hour.</param>
public readonly record struct TunerAnnotation(int Episode, int EpisodeTime, int State)
{
    private const int LastEpisode = 10;
    private const int TimeStep = 30;
    private const int LastTime = 900;

    public static TunerAnnotation Of(PerformanceAnnotation annotation)
    {
        bool hasTime = annotation.State == PerformanceState.Episode || annotation.Episode >= 2;
        float time = hasTime ? annotation.EpisodeTime : 0;
        return new TunerAnnotation(
            annotation.Episode is >= 0 and <= LastEpisode ? annotation.Episode + 1 : 0,
            time <= LastTime && time % TimeStep == 0 ? (int)time / TimeStep : 0,
            Enum.IsDefined(annotation.State) ? (int)annotation.State + 1 : 0);
    }
}
