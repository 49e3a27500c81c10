namespace Brightloom.Vantra.Analytics.Performance;

/// <summary>Lets a service of the platform learn how fast the game loads and runs.</summary>
public interface IGamePerformanceTuner
{
    Task Initialize();

    /// <param name="id">To stop it with.</param>
    void TrackLoadingTime(PerformanceGroup group, PerformanceAnnotation annotation, string id);

    void StopLoadingTime(PerformanceGroup group, string id);

    PerformanceAnnotation GetAnnotation();

    /// <summary>Holds for all that is measured from now on.</summary>
    void SetAnnotation(PerformanceAnnotation annotation);
}
