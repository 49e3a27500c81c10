/*
 * Measures loading through a platform client, in groups that contain recordings. TrackLoadingTime
 * opens the group if needed and starts a recording under a group and an id; StopLoadingTime ends
 * it, and closes the group along with its last recording. Two dictionaries keep the handles that
 * the client wants back for stopping. The launch commands use this pair with one shared id, while
 * another command runs Initialize. Annotations for ongoing play are kept and passed on separately.
 */
using Brightloom.Engine.Tasks;
using Keystave.Configuration;
using Keystave;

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

/// <inheritdoc cref="IGamePerformanceTuner"/>
public sealed class GamePerformanceTuner(IPerformanceTunerClient tuner, Waits waits) : IGamePerformanceTuner
{
    private const string Category = "performance";
    private const int TotalUserWait = 9;

    /// <summary>
    /// A group is listed from its successful start until its last recording is stopped.
    /// </summary>
    private readonly Dictionary<PerformanceGroup, ulong> groupHandles = [];
    /// <summary>
    /// The key has both parts, so one id can run in two groups at the same time.
    /// </summary>
    private readonly Dictionary<(PerformanceGroup Group, string Id), ulong> recordingHandles = [];
    private PerformanceAnnotation currentAnnotation;

    public async Task Initialize()
    {
        await waits.EndOfFrame();
        // The result is only logged: an error code from Start doesn't fail the task.
        Logger.Log(Category, $"Performance tuner started: {tuner.Start()}");
        tuner.TelemetryUploaded += request => Logger.Log(Category, $"Telemetry uploaded with request name: {request}");
    }

    public void TrackLoadingTime(PerformanceGroup group, PerformanceAnnotation annotation, string id)
    {
        // A recording needs an open group. If none can be opened, nothing is stored, and the later
        // stop for this id simply returns.
        if (!groupHandles.ContainsKey(group) && !StartGroup(group))
        {
            return;
        }

        // Begun anew: the one before it would never end.
        if (recordingHandles.Remove((group, id), out ulong forgotten))
        {
            tuner.StopRecording(forgotten);
        }

        // This annotation belongs to the recording alone and leaves currentAnnotation as it is.
        int error = tuner.StartRecording(StateOf(group), TotalUserWait, TunerAnnotation.Of(annotation), out ulong handle);
        if (error != 0)
        {
            Log.Error($"Failed to start recording {group}: {error}");
            // No handle is stored after a failure, so the matching stop finds nothing to end.
            return;
        }

        Logger.Log(Category, $"Start performance recording: {id}");
        recordingHandles.Add((group, id), handle);
    }

    public void StopLoadingTime(PerformanceGroup group, string id)
    {
        // Lookup and removal in one step, so stopping an unknown id, or the same one twice, does
        // nothing.
        if (!recordingHandles.Remove((group, id), out ulong recording))
        {
            return;
        }

        Logger.Log(Category, $"Stop performance recording: {id}");
        tuner.StopRecording(recording);
        // With two recordings open in a group, stopping the first leaves the group open and
        // stopping the second closes it. The group's handle is removed only after the check for
        // others, so it isn't lost early.
        if (!recordingHandles.Keys.Any(key => key.Group == group) && groupHandles.Remove(group, out ulong handle))
        {
            Logger.Log(Category, $"Stop performance group: {group}");
            tuner.StopLoadingGroup(handle);
        }
    }

    public PerformanceAnnotation GetAnnotation() => currentAnnotation;

    public void SetAnnotation(PerformanceAnnotation annotation)
    {
        // Kept unconverted, because conversion loses detail: 45 seconds into an episode become 0.
        // StagePerformanceTracker reads this value back and changes only its time.
        currentAnnotation = annotation;
        var converted = TunerAnnotation.Of(annotation);
        Logger.Log(Category, $"Set annotation  Episode: {converted.Episode} Time: {converted.EpisodeTime} State: {converted.State}");
        tuner.SetAnnotation(converted);
    }

    private bool StartGroup(PerformanceGroup group)
    {
        int error = tuner.StartLoadingGroup(StateOf(group), out ulong handle);
        if (error != 0)
        {
            Log.Error($"Failed to start loading group {group}: {error}");
            return false;
        }

        Logger.Log(Category, $"Start performance group: {group}");
        // Stored only after success, so the next TrackLoadingTime tries a failed group again.
        groupHandles.Add(group, handle);
        return true;
    }

    /// <summary>The service's words for a warm start and for loading between levels.</summary>
    private static int StateOf(PerformanceGroup group) => group == PerformanceGroup.Launch ? 3 : 5;
}

/// <summary>The launch is measured from here to <see cref="StopPerformanceLoadCommand"/>.</summary>
public sealed class TrackPerformanceLoadCommand(IGamePerformanceTuner tuner) : ExecutableCommand
{
    /// <summary>
    /// StopPerformanceLoadCommand finds the recording by this id, so both commands must use the
    /// same one.
    /// </summary>
    internal const string Id = "Launch";

    /// <summary>
    /// Converted for the client, this annotation becomes episode 0, time 0 and state 3: the first
    /// two say nothing, and Loading is 2 plus 1.
    /// </summary>
    protected override void ExecuteInternal() =>
        tuner.TrackLoadingTime(PerformanceGroup.Launch, new PerformanceAnnotation(-1, 0, PerformanceState.Loading), Id);
}

public sealed class StopPerformanceLoadCommand(IGamePerformanceTuner tuner) : ExecutableCommand
{
    protected override void ExecuteInternal() => tuner.StopLoadingTime(PerformanceGroup.Launch, TrackPerformanceLoadCommand.Id);
}

/// <summary>Holds the launch until the tuner runs. Nobody is kept from playing because their speed can't be measured.</summary>
public sealed class InitializePerformanceTunerCommand(IGamePerformanceTuner tuner) : ExecutableCommand
{
    protected override void ExecuteInternal() => CompleteAfter(tuner.Initialize(), isOptional: true);
}

[Config("performance_tuner", typeof(PerformanceTunerConfig))]
public interface IPerformanceTunerConfig
{
    /// <summary>Whether a stage says again and again how far it is.</summary>
    bool ShouldSetAnnotationsOnEpisode { get; }
}

public sealed class PerformanceTunerConfig : ConfigFile, IPerformanceTunerConfig
{
    /// <summary>
    /// False unless the configuration sets it, and then StagePerformanceTracker sends nothing.
    /// </summary>
    public bool ShouldSetAnnotationsOnEpisode { get; set; }
}

[Install]
public sealed class PerformanceTunerInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IPerformanceTunerClient>().ImplementedBy<DisabledPerformanceTunerClient>().AsSingleton();
        // A singleton, because the handles live in the instance: the command that stops must reach
        // the one that started.
        services.Add<IGamePerformanceTuner>().ImplementedBy<GamePerformanceTuner>().AsSingleton();
    }
}
