using Brightloom.Engine.Frame;
using Brightloom.Engine.Tasks;
using Keystave.Injection;
using Keystave.Saves.Format;

namespace Keystave.Saves;

/// <summary>Decides when changed state is written. Saveable services use <see cref="Saveable{T}.ScheduleSave"/>.</summary>
public interface ISaveScheduler
{
    /// <summary>Writes the group in the next frame, however often it is asked.</summary>
    void RequestSave(string saveGroup);

    /// <summary>Over when the group as it is now is on the disk, however often the disk refuses.</summary>
    Task WhenSaved(string saveGroup);

    /// <summary>Writes everything now.</summary>
    void ForceSave();
}

/// <summary>Holds back all saves while something goes on that must not be kept by half.</summary>
public interface ISaveContext
{
    /// <summary>What was asked for before is written now, and then nothing until each block is lifted again, one by one.</summary>
    void Block(SaveBlockingContext context);

    /// <summary>Lifts one block of the same id. With the last one gone everything is written.</summary>
    void Unblock(SaveBlockingContext context);
}

/// <summary>A reason not to save.</summary>
public readonly record struct SaveBlockingContext(string Id)
{
    /// <summary>Holds from the start of the game until everything is loaded.</summary>
    public static SaveBlockingContext Initial { get; } = WithId("initial");

    public static SaveBlockingContext WithId(string id) => new(id);
}

/// <inheritdoc cref="ISaveScheduler"/>
internal sealed class SaveScheduler : ISaveScheduler, ITickable
{
    private const double SecondsToRetry = 10;

    private readonly SaveContext context;
    private readonly FrameClock clock;
    private readonly AppLife app;
    private readonly HashSet<string> requestedGroups = [];
    private readonly HashSet<string> failedGroups = [];
    private readonly List<(string Group, TaskCompletionSource Saved)> waiting = [];
    private double retryTime;
    private bool playerKnows;

    public SaveScheduler(SaveContext context, FrameClock clock, AppLife app)
    {
        this.context = context;
        this.clock = clock;
        this.app = app;
        context.SaveBlocking += Tick;
        context.SaveUnblocked += ForceSave;
        app.Closing += Tick;
    }

    [Inject]
    private SaveProcessor Processor { get; set; } = null!;

    [Inject]
    private SaveSerializer Serializer { get; set; } = null!;

    [Inject]
    private SaveWorkers Workers { get; set; } = null!;

    [Inject]
    private SaveNotices Notices { get; set; } = null!;

    [Inject]
    private IFeatureSet FeatureSet { get; set; } = null!;

    public void RequestSave(string saveGroup) => requestedGroups.Add(saveGroup);

    public Task WhenSaved(string saveGroup)
    {
        RequestSave(saveGroup);
        var saved = new TaskCompletionSource();
        waiting.Add((saveGroup, saved));
        return saved.Task;
    }

    public void ForceSave() => Save(Processor.AllGroups);

    public void Tick()
    {
        if (failedGroups.Count > 0 && (clock.UnscaledNow >= retryTime || app.IsClosing))
        {
            requestedGroups.UnionWith(failedGroups);
            failedGroups.Clear();
        }

        if (requestedGroups.Count > 0)
        {
            string[] groups = [.. requestedGroups];
            requestedGroups.Clear();
            Save(Processor.Groups.WithDependencies(groups));
        }
    }

    private void Save(IEnumerable<string> groups)
    {
        if (context.IsBlocked || FeatureSet.GetFeature<SavesFeature>() is { IsSuspended: true })
        {
            return;
        }

        foreach (string group in groups)
        {
            Save(group).Forget();
        }
    }

    /// <summary>A group that fails keeps its old file and doesn't keep the others from being written.</summary>
    private async Task Save(string group)
    {
        bool isSaved = false;
        List<(string Group, TaskCompletionSource Saved)> waitingForThis = waiting.FindAll(other => other.Group == group);
        try
        {
            SaveModel save = Processor.GetSave(group);
            Lazy<byte[]> data = Serializer.ConvertToBytes(save);
            isSaved = await Workers.Local.Write(group, data) && !save.IsIncomplete;
            Workers.Remote.Write(group, data).Forget();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Saving the group {group}");
        }

        if (isSaved)
        {
            playerKnows = false;
            waitingForThis.ForEach(other =>
            {
                waiting.Remove(other);
                other.Saved.TrySetResult();
            });
            return;
        }

        failedGroups.Add(group);
        retryTime = clock.UnscaledNow + SecondsToRetry;
        if (!playerKnows)
        {
            playerKnows = true;
            Notices.Tell(SaveNotice.CannotSave);
        }
    }
}

/// <inheritdoc cref="ISaveContext"/>
internal sealed class SaveContext : ISaveContext
{
    private readonly List<SaveBlockingContext> saveBlockers = [SaveBlockingContext.Initial];

    public event Action? SaveBlocking;

    public event Action? SaveUnblocked;

    public bool IsBlocked => saveBlockers.Count > 0;

    public void Block(SaveBlockingContext context)
    {
        SaveBlocking.Raise();
        saveBlockers.Add(context);
    }

    public void Unblock(SaveBlockingContext context)
    {
        if (saveBlockers.Remove(context) && !IsBlocked)
        {
            SaveUnblocked.Raise();
        }
    }
}
