using Keystave.Injection;
using Keystave.Saves.Format;
using Newtonsoft.Json.Linq;

namespace Keystave.Saves;

/// <summary>Reads the save and gives every service its state. The launch stops here when a newer version wrote it.</summary>
public sealed class LoadSaveCommand : LoadingCommand
{
    [Inject]
    private SaveWorkers Workers { get; set; } = null!;

    [Inject]
    private SaveSerializer Serializer { get; set; } = null!;

    [Inject]
    private SaveVersions Versions { get; set; } = null!;

    [Inject]
    private SaveProcessor SaveProcessor { get; set; } = null!;

    [Inject]
    private FirstSessionChecker FirstSessionChecker { get; set; } = null!;

    [Inject]
    private IReadOnlyList<ISaveCameFromNewerVersionProcessor> NewerVersionProcessors { get; set; } = [];

    protected override async Task<bool> Load()
    {
        SaveModel? local = SaveChoice.Combine(await Workers.Local.Read(Serializer.ConvertFromBytes));
        SaveModel? remote = SaveChoice.Combine(await Workers.Remote.Read(Serializer.ConvertFromBytes));
        if (IsNewer(local) || IsNewer(remote))
        {
            Log.Warning("The save comes from a newer version of the game and is left alone.");
            foreach (ISaveCameFromNewerVersionProcessor processor in NewerVersionProcessors)
            {
                processor.OnSaveCameFromNewerBuild();
            }

            return false;
        }

        SaveModel? save = SaveChoice.Choose(local, remote);
        FirstSessionChecker.IsFirstSession = SaveChoice.IsEmpty(save);
        SaveProcessor.LoadFromSave(save);
        return true;
    }

    private bool IsNewer(SaveModel? save) => save is not null && Versions.IsNewer(save.Header);
}

/// <summary>Makes one save of all that was found.</summary>
internal static class SaveChoice
{
    /// <summary>
    /// Joins the groups of one store. A component that moved to another group is found in both files; the newer one counts.
    /// </summary>
    public static SaveModel? Combine(IReadOnlyList<SaveModel> groups)
    {
        if (groups.Count == 0)
        {
            return null;
        }

        var components = new Dictionary<string, SaveComponent>();
        var records = new Dictionary<string, JToken>();
        foreach (SaveModel group in groups.OrderByDescending(group => group.Header.Timestamp))
        {
            foreach (SaveComponent component in group.Components)
            {
                components.TryAdd(component.Name, component);
            }

            foreach ((string name, JToken data) in group.Records)
            {
                records.TryAdd(name, data);
            }
        }

        var header = new SaveHeader(
            groups.Max(group => group.Header.Timestamp),
            groups.Max(group => group.Header.FormatVersion),
            groups.Max(group => group.Header.BuildVersion)!,
            "combined");
        return new SaveModel(header, [.. components.Values], records);
    }

    /// <summary>The newer one; the local one if they are equally old.</summary>
    public static SaveModel? Choose(SaveModel? local, SaveModel? remote) =>
        IsEmpty(remote) || (!IsEmpty(local) && local!.Header.Timestamp >= remote!.Header.Timestamp) ? local : remote;

    public static bool IsEmpty(SaveModel? save) => save is not { Components.Count: > 0 };
}

/// <summary>Knows whether this run began without any save. True for all of the run, from the loading on.</summary>
public interface IFirstSessionChecker
{
    bool IsFirstSession { get; }
}

/// <inheritdoc cref="IFirstSessionChecker"/>
internal sealed class FirstSessionChecker : IFirstSessionChecker
{
    public bool IsFirstSession { get; set; }
}

/// <summary>
/// Tells the player that a newer version of the game wrote the save. The launch stops there, so that this version neither
/// misreads nor overwrites it. All bound ones are told.
/// </summary>
public interface ISaveCameFromNewerVersionProcessor
{
    void OnSaveCameFromNewerBuild();
}
