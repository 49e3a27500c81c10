using System.Reflection;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Analytics;
using Brightloom.Framework.Utils;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Flow.Environments;
using Brightloom.Vantra.Flow.Lobby;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Simulation;
using Brightloom.Vantra.Tools.Emulation;
using Brightloom.Vantra.Tools.Launcher;
using Brightloom.Vantra.Tools.Table;
using Keystave;
using Keystave.Configuration;
using Keystave.Scenes;

namespace Brightloom.Vantra.App;

/// <summary>Where the game begins: its scenes, and the services that every scene counts on.</summary>
public static class GameStart
{
    /// <summary>Where modules are found, in the order in which they are installed.</summary>
    private static readonly Assembly[] Assemblies =
    [
        typeof(Startup).Assembly,
        typeof(PreferencesStoredValue<>).Assembly,
        typeof(Palette).Assembly,
        typeof(GameStageDirector).Assembly,
        typeof(BattleInstaller).Assembly,
        typeof(Currency).Assembly,
        typeof(GameStart).Assembly,
    ];

    /// <summary>Has another thread do what needs no services yet while this one opens the window.</summary>
    public static void PrepareInBackground(ResourceFiles resources) => Task.Run(() => ConfigsRehearsal.Run(Assemblies, resources)).Forget();

    /// <summary>Begins the game as the player knows it, from the splash to the lobby.</summary>
    /// <param name="withLauncher">A developer chooses first how it starts.</param>
    public static void Play(GameLoop loop, bool withLauncher = false)
    {
        RegisterScenes(loop);
        loop.Scenes.Load(withLauncher ? LauncherScene.Name : SceneNames.Splash);
    }

    /// <summary>
    /// Starts only the services, for a screen or a test of its own. False when a module failed: then the player sees a
    /// notice, and no other scene can be loaded.
    /// </summary>
    public static bool Begin(GameLoop loop)
    {
        RegisterScenes(loop);
        return StartServices(loop);
    }

    /// <summary>Plays the runs that the files in the folder "Simulation" of the player's data ask for, and ends.</summary>
    public static void Simulate(GameLoop loop)
    {
        if (Begin(loop))
        {
            loop.Scenes.Register(SimulationStarterView.SceneName, SimulationStarterView.Build);
            loop.Scenes.Load(SimulationStarterView.SceneName);
        }
    }

    /// <summary>Sends the player back to the window in which they play already.</summary>
    public static void Refuse(GameLoop loop) => FailedStartScene.ShowInUse(loop);

    /// <summary>The player sees why there is no game.</summary>
    public static bool HasFailed(GameLoop loop) => loop.Scenes.Find(FailedStartScene.Name) is not null;

    internal static bool StartServices(GameLoop loop)
    {
        try
        {
            loop.Scenes.Load(SceneNames.AppEnvironment);
            loop.App.Reach("services");
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "The game can't start");
            FailedStartScene.ShowBroken(loop, exception.Message);
            return false;
        }
    }

    /// <summary>All scenes but the levels, which <see cref="Stage.LevelScenes"/> adds.</summary>
    private static void RegisterScenes(GameLoop loop)
    {
        loop.Scenes.Register(LauncherScene.Name, scene => LauncherScene.Build(scene, loop, Assemblies));
        loop.Scenes.Register(SceneNames.Splash, scene => SplashScene.Build(scene, loop));
        loop.Scenes.Register(SceneNames.AppEnvironment, scene => BuildEnvironment(scene, loop));
        loop.Scenes.Register(SceneNames.Loader, scene => LoaderScene.Build(scene, loop));
        loop.Scenes.Register(SceneNames.Lobby, scene => LobbyScene.Build(scene, loop));
        loop.Scenes.Register(SceneNames.BattleEmulation, scene => BattleEmulationScene.Build(scene, loop));
    }

    private static void BuildEnvironment(Scene scene, GameLoop loop)
    {
        ResourceFiles resources = loop.Platform.Resources;
        Logger.LoggerImplementation = new CustomizableEngineLogger(LoggerSettings.Load(resources));
        var settings = new AppSettingsFactory(path => resources.Has(path) ? resources.ReadText(path) : null);
        scene.Add(new AppContextInstaller(loop, settings, Assemblies, [AnalyticsModules.Mock, .. AnalyticsModules.OutsideServices]));
        scene.Add(new FullAppEnvironmentSetter());
        scene.Add(Theme.Windows(loop.Ui, UiRootType.Global));
        scene.Attach(new Canvas(loop.Ui, order: 50) { Content = [new FocusFrame(loop.Ui)] });
        scene.Attach(new Canvas(loop.Ui, order: 250) { Content = [new FocusFrame(loop.Ui, above: 50)] });
        scene.Add(new ConsoleHotkeyListener(loop));
    }
}
