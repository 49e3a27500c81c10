/*
 * Answers calls with 0, the code for success, so GamePerformanceTuner follows its normal path
 * while nothing is measured.
 */
namespace Brightloom.Vantra.Analytics.Performance;

/// <summary>For platforms without such a service, as all that the game runs on now.</summary>
public sealed class DisabledPerformanceTunerClient : IPerformanceTunerClient
{
    public event Action<string>? TelemetryUploaded
    {
        // Handlers are dropped, as this class never raises the event.
        add { }
        remove { }
    }

    public int Start() => 0;

    public int StartLoadingGroup(int state, out ulong handle)
    {
        // Handle 0 goes to each group and recording alike, so it can't tell them apart.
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
