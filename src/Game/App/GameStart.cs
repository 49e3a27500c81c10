using System.Reflection;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Analytics;
using Brightloom.Framework.Utils;
using Keystave.Logging;
using Keystave.Modules;
using Keystave.Scenes;
using Keystave.Settings;
using Newtonsoft.Json.Linq;

namespace Brightloom.Vantra.App;

/// <summary>Starts the services of the game, which every scene counts on.</summary>
public static class GameStart
{
    /// <summary>Where modules are found, in the order in which they are installed.</summary>
    private static readonly Assembly[] Assemblies =
        [typeof(Startup).Assembly, typeof(PreferencesStoredValue<>).Assembly, typeof(GameStart).Assembly];

    /// <summary>
    /// Has the JSON library compiled while the window opens: its first use takes longer than all other work of the start.
    /// </summary>
    public static void PrepareInBackground() =>
        Task.Run(static () => JObject.Parse("""{ "Category": "", "Enabled": true }""").ToObject<LoggerEntry>()).Forget();

    /// <summary>False when a module failed: then the player sees a notice, and no other scene can be loaded.</summary>
    public static bool Begin(GameLoop loop)
    {
        ResourceFiles resources = loop.Platform.Resources;
        Logger.LoggerImplementation = new CustomizableEngineLogger(LoggerSettings.Load(resources));
        var settings = new AppSettingsFactory(path => resources.Has(path) ? resources.ReadText(path) : null);
        loop.Scenes.Register("App Environment", scene => scene.Add(new AppContextInstaller(
            loop, settings, Assemblies, [AnalyticsModules.Mock, .. AnalyticsModules.OutsideServices])));
        loop.Scenes.Register("Loader", scene => LoaderScene.Build(scene, loop));
        try
        {
            loop.Scenes.Load("App Environment");
            return true;
        }
        catch (Exception exception)
        {
            // The kernel has already logged it.
            loop.Scenes.Register("Failed Start", scene => FailedStartScene.Build(scene, loop, exception.Message));
            loop.Scenes.Load("Failed Start");
            return false;
        }
    }
}
