using Brightloom.Engine.Tasks;
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Saves.Format;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Keystave.Saves;

/// <summary>
/// The first record of each kind takes milliseconds to read and to write, the later ones next to nothing. So another thread
/// goes through all kinds once while the launch does other things.
/// </summary>
public sealed class SavesLauncher : ModuleLauncher
{
    /// <summary>After the modules that add converters.</summary>
    public override Priority Priority => Priority.Lowest;

    [Inject]
    private IReadOnlyList<ISaveable> Saveables { get; set; } = [];

    [Inject]
    private ISaveJson Json { get; set; } = null!;

    public override void Launch()
    {
        Type[] types = [.. Saveables.Select(saveable => saveable.SaveComponentType)];
        JsonSerializer serializer = Json.CreateSerializer();
        Task.Run(() => Array.ForEach(types, type => JObject.FromObject(Activator.CreateInstance(type)!, serializer).ToObject(type, serializer)))
            .Forget();
    }
}
