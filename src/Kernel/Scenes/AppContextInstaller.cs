/*
 * Hands the game loop's engine objects to the container as ready-made instances, then drives a
 * Startup in two steps. Install runs its Prepare and resolves the TickableProxy; OnInstalled runs
 * its Start and only then subscribes to the loop. From there each Ticking event goes to the proxy
 * until OnUninstalling removes the handler. Install must come first, because the later steps use
 * the fields it fills.
 */
using System.Reflection;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Notifications;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Sound;
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui;
using Keystave.Injection;
using Keystave.Modules;

namespace Keystave.Scenes;

/// <summary>
/// On the scene that lives as long as the application: finds all modules, binds and launches them, and ticks them from
/// then on.
/// </summary>
/// <param name="assemblies">Where modules are looked for, in this order.</param>
/// <param name="modulesToExclude">Ids of modules that this kind of run does without.</param>
public sealed class AppContextInstaller(
    GameLoop loop, IAppSettingsFactory settings, IReadOnlyList<Assembly> assemblies, params string[] modulesToExclude) : ContextInstaller
{
    /// <summary>
    /// Null until Install has created it; OnInstalled dereferences it without a check.
    /// </summary>
    private Startup? startup;
    private TickableProxy? ticks;

    protected internal override void Install(Container container, SceneContexts contexts)
    {
        var services = new ContainerService(container);
        services.Add<SceneContexts>().ImplementedByInstance(contexts);
        services.Add<GameLoop>().ImplementedByInstance(loop);
        services.Add<Platform>().ImplementedByInstance(loop.Platform);
        services.Add<FrameClock>().ImplementedByInstance(loop.Clock);
        services.Add<PlayerInput>().ImplementedByInstance(loop.Input);
        services.Add<Screen>().ImplementedByInstance(loop.Screen);
        services.Add<UiHost>().ImplementedByInstance(loop.Ui);
        services.Add<IPictures>().ImplementedByInstance(loop.Platform.Pictures);
        services.Add<SceneHost>().ImplementedByInstance(loop.Scenes);
        services.Add<TimeProvider>().ImplementedByInstance(loop.Platform.Time);
        services.Add<INotices>().ImplementedByInstance(loop.Platform.Notices);
        services.Add<AppLife>().ImplementedByInstance(loop.App);
        services.Add<Waits>().ImplementedByInstance(loop.Waits);
        services.Add<ISoundDevice>().ImplementedByInstance(loop.Platform.Sound);
        services.Add<ResourceFiles>().ImplementedByInstance(loop.Platform.Resources);
        services.Add<UserFolder>().ImplementedByInstance(loop.Platform.Folder);
        services.Add<Preferences>().ImplementedByInstance(loop.Preferences);

        startup = new Startup(services, settings, assemblies, modulesToExclude);
        Run(startup.Prepare, "Error occured during App Setup:");
        // Resolved once and kept, so a tick needs no lookup; not reached when Prepare throws.
        ticks = container.Resolve<TickableProxy>();
    }

    protected internal override void OnInstalled()
    {
        Run(startup!.Start, "Error occured during App Launch:");
        // Reached only if Start returned normally: after a failed launch the loop stays
        // unsubscribed and no tick arrives here.
        loop.Ticking += Tick;
    }

    /// <summary>
    /// Removing a handler that was never added does nothing, so this also works when the launch
    /// failed.
    /// </summary>
    protected internal override void OnUninstalling() => loop.Ticking -= Tick;

    private static void Run(Action step, string error)
    {
        try
        {
            step();
        }
        catch (Exception exception)
        {
            Log.Error(error);
            Log.Error(exception.ToString());
            // Rethrows with the stack trace kept, so the caller's remaining lines are skipped and
            // the failure travels on.
            throw;
        }
    }

    private void Tick(FrameClock clock) => ticks!.Tick();
}
