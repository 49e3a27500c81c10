namespace Brightloom.Vantra.Analytics.Performance;

/// <summary>What such a service offers. Its calls give 0, or the code of an error.</summary>
public interface IPerformanceTunerClient
{
    /// <summary>With the name of the request.</summary>
    event Action<string>? TelemetryUploaded;

    int Start();

    /// <param name="state">3 for a warm start, 5 for loading between levels.</param>
    int StartLoadingGroup(int state, out ulong handle);

    /// <param name="source">9 for all that the player waits for.</param>
    int StartRecording(int state, int source, TunerAnnotation annotation, out ulong handle);

    void StopRecording(ulong handle);

    void StopLoadingGroup(ulong handle);

    void SetAnnotation(TunerAnnotation annotation);
}
