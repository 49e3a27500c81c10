using Brightloom.Engine.Resources;
using Brightloom.Engine.Tasks;
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Saves.Format;
using Keystave.Saves.Scheduling;
using Keystave.Saves.Storage;

namespace Keystave.Saves;

/// <summary>
/// The first record of each kind takes milliseconds to write and to read, the later ones next to nothing. So another thread
/// rehearses both while the launch does other things.
/// </summary>
public sealed class SavesLauncher : ModuleLauncher
{
    /// <summary>After the modules that add converters.</summary>
    public override Priority Priority => Priority.Lowest;

    [Inject]
    private SaveProcessor Processor { get; set; } = null!;

    [Inject]
    private SaveSerializer Serializer { get; set; } = null!;

    [Inject]
    private UserFolder Folder { get; set; } = null!;

    public override void Launch() => Rehearse().Forget();

    private async Task Rehearse()
    {
        // Read here and now: the other thread must not hold a file that the loading wants to move.
        byte[][] files = [.. LocalSaveWorker.FilesIn(Folder).Select(File.ReadAllBytes)];
        SaveModel save = Processor.GetEmptySave();
        await Task.Run(() =>
        {
            foreach (byte[] file in files)
            {
                save = Serializer.ConvertFromBytes(file);
            }

            Serializer.ConvertFromBytes(Serializer.ConvertToBytes(save).Value);
        });
    }
}
