using Brightloom.Engine.Tasks;
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Saves.Format;
using Keystave.Saves.Scheduling;

namespace Keystave.Saves;

/// <summary>
/// The first record of each kind takes milliseconds to write and to read, the later ones next to nothing. So another thread
/// goes through an empty save while the launch does other things.
/// </summary>
public sealed class SavesLauncher : ModuleLauncher
{
    /// <summary>After the modules that add converters.</summary>
    public override Priority Priority => Priority.Lowest;

    [Inject]
    private SaveProcessor Processor { get; set; } = null!;

    [Inject]
    private SaveSerializer Serializer { get; set; } = null!;

    public override void Launch()
    {
        SaveModel empty = Processor.GetEmptySave();
        Task.Run(() => Serializer.ConvertFromBytes(Serializer.ConvertToBytes(empty).Value)).Forget();
    }
}
