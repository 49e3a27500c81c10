/*
 * Joins the groups of the local and the remote store into one save each, then passes the newer one
 * that has components to SaveProcessor. If either store holds a newer version's save, the
 * processors are told and no service gets any state. An exception from reading or applying ends up
 * in the base class, which doesn't complete the command either.
 */
using Brightloom.Engine;
using Keystave.Injection;
using Keystave.Saves.Format;
using Keystave.Saves.Scheduling;
using Keystave.Saves.Storage;

namespace Keystave.Saves.Loading;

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
        // Both are checked before the choice, so a newer version's save stops the launch even if
        // its timestamp would have lost.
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
        // Set before the services get their state, so code that runs during LoadFromSave already
        // sees it. A save without components counts as none.
        FirstSessionChecker.IsFirstSession = SaveChoice.IsEmpty(save);
        SaveProcessor.LoadFromSave(save);
        return true;
    }

    private bool IsNewer(SaveModel? save) => save is not null && Versions.IsNewer(save.Header);
}
