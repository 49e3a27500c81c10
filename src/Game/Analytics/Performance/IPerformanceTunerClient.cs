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

/// <summary>For platforms without such a service, as all that the game runs on now.</summary>
public sealed class DisabledPerformanceTunerClient : IPerformanceTunerClient
{
    public event Action<string>? TelemetryUploaded
    {
        add { }
        remove { }
    }

    public int Start() => 0;

    public int StartLoadingGroup(int state, out ulong handle)
    {
        handle = 0;
        return 0;
    }

    public int StartRecording(int state, int source, TunerAnnotation annotation, out ulong handle)
    {
        handle = 0;
        return 0;
    }

    public void StopRecording(ulong handle)
    {
    }

    public void StopLoadingGroup(ulong handle)
    {
    }

    public void SetAnnotation(TunerAnnotation annotation)
    {
    }
}
