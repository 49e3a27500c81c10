/*
 * Checks the names from the command line, then builds a GameLoop for one of three ways to run: a
 * simulation, a run without a window, or the game in a window. Each way makes its Platform first,
 * then the loop, then the SceneContexts over the loop's scenes, and then starts the game. The last
 * two share Open, which hands the options on to the scenes. After a run the exit code is 1 if
 * GameStart.HasFailed says so and 0 otherwise; an unknown screen or night gives 2.
 */
using Brightloom.Desktop.Machine;
using Brightloom.Desktop.Pictures;
using Brightloom.Desktop.Sound;
using Brightloom.Desktop.Window;
using Brightloom.Engine;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Sound;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Tools.Screens;
using Brightloom.Vantra.Tools.Table;
using Brightloom.Vantra.Tutorial;
using Keystave.Scenes;

namespace Brightloom.Vantra;

/// <summary>Puts a host, with or without a window, and the game together.</summary>
internal static class Launcher
{
    private const string Name = "Vantra";

    public static int Run(Options options)
    {
        // Checked before a loop or a window exists, so a mistyped name ends at once with 2, the
        // code that Program also returns for a UsageException.
        if (options.Screen is { } screen && !DeveloperScreens.Names.Contains(screen))
        {
            Console.Error.WriteLine($"There is no screen \"{screen}\", only: {string.Join(", ", DeveloperScreens.Names)}.");
            return 2;
        }

        var timings = new Timings(options.Timings);
        timings.Done("runtime");
        var resources = new ResourceFiles(ResourceFiles.FindFolder());
        // The name becomes part of a file name: "workshop" is accepted only if
        // Configs/ep_workshop.csv is among the resources.
        if (options.Stage is { } stage && !resources.Has($"Configs/ep_{stage}.csv"))
        {
            Console.Error.WriteLine($"There is no night \"{stage}\": resources/Configs has no ep_{stage}.csv.");
            return 2;
        }

        // A simulation goes before --headless, and --headless before the window. Simulate gets
        // only the folder and the resources, so the other options do not act on it.
        return options.Simulation is { } folder ? Simulate(new UserFolder(folder), resources)
            : options.Headless ? RunHeadless(options, resources, timings) : RunInWindow(options, resources, timings);
    }

    /// <summary>The folder takes the place of the player's own, so it never meets their data.</summary>
    private static int Simulate(UserFolder folder, ResourceFiles resources)
    {
        var loop = new GameLoop(Platform.Headless() with { Resources = resources, Folder = folder });
        loop.UseThisThread();
        using var services = new SceneContexts(loop.Scenes);
        GameStart.Simulate(loop);
        HeadlessHost.Run(loop);
        return ExitCode(loop);
    }

    private static int RunHeadless(Options options, ResourceFiles resources, Timings timings)
    {
        var pictures = new SvgPictures(resources.FolderOf("Art"), loud: true);
        var loop = new GameLoop(new Platform(new Screen(), null, pictures, new SkiaGlyphs(), new SilentSound())
        {
            Resources = resources,
        });
        using var services = new SceneContexts(loop.Scenes);
        Open(loop, options, timings);
        // Seconds can be read without a check because Options.Parse refuses --headless without
        // --seconds.
        HeadlessHost.Run(loop, options.Seconds!.Value);
        return ExitCode(loop);
    }

    private static int RunInWindow(Options options, ResourceFiles resources, Timings timings)
    {
        GameStart.PrepareInBackground(resources);
        using var network = new SystemNetwork();
        UserFolder folder = UserFolder.Of(Name);
        var screen = new Screen();
        var library = new SoundLibrary(resources, folder.Cache);
        library.Load("Ui");
        var mixer = new Mixer(library);
        // What is declared with "using" is disposed in reverse order, so the atlas, which holds on
        // to this window's renderer, goes before the window. Keep that order when adding something
        // that needs the window.
        using var window = new RaylibWindow(Name, screen, options.Size);
        timings.Done("window");
        using Speakers? speakers = options.Film is null ? new Speakers(mixer) : null;
        using var atlas = new Atlas(window.Renderer, folder.Cache);
        var pictures = new SvgPictures(resources.FolderOf("Art"), loud: true, atlas, screen.Density);
        window.ShowIcon(pictures, "App/icon");
        using var notices = new SystemNotices(Name, resources.FolderOf("Art"));
        var loop = new GameLoop(new Platform(screen, window.Renderer, pictures, new SkiaGlyphs(atlas), mixer)
        {
            Clipboard = new RaylibClipboard(),
            Resources = resources,
            Folder = folder,
            Language = SystemLanguage.Tag,
            OpenWebPage = WebBrowser.Open,
            HasNetwork = () => network.LeadsToTheInternet,
            Notices = notices,
        });
        using Preferences preferences = loop.Preferences;
        timings.Done("pictures, letters and sound");
        using var services = new SceneContexts(loop.Scenes);
        // If the folder cannot be claimed, Open is skipped and its options have no effect, but the
        // loop still runs below with what Refuse sets up.
        if (folder.TryClaim())
        {
            Open(loop, options, timings);
        }
        else
        {
            GameStart.Refuse(loop);
        }

        // A film drives the loop itself and returns from here, so --shot, --after and --seconds do
        // nothing beside it.
        if (options.Film is { } film)
        {
            // What loads in the background would come sooner or later each time.
            library.LoadAll();
            film.Play(loop, mixer, file =>
            {
                window.SavePicture(file);
                pictures.Update(screen.Density);
            });
            return ExitCode(loop);
        }

        window.Run(loop, seconds =>
        {
            pictures.Update(screen.Density);
            // With --after 3 and --seconds 2 the game closes at 2 seconds and no picture is saved.
            // Without --seconds the comparison with null is false, so only the picture or the
            // player ends the game.
            if (options.Shot is { } file && seconds >= options.After)
            {
                window.SavePicture(file);
                loop.App.Close();
            }
            else if (seconds >= options.Seconds)
            {
                loop.App.Close();
            }
        });
        return ExitCode(loop);
    }

    /// <summary>
    /// The thread is taken and the survivors are added before GameStart.Play or Begin, so that they
    /// are there when the game starts.
    /// </summary>
    private static void Open(GameLoop loop, Options options, Timings timings)
    {
        loop.UseThisThread();
        loop.App.Reached += timings.Done;
        TaskScheduler.UnobservedTaskException += (_, failure) => Log.Exception(failure.Exception, "A task that nobody awaited");
        if (options.PlayMoney)
        {
            loop.Scenes.Survivors.Add(PreservedLauncherOptions.With<PlayMoneyLauncherOption>());
        }

        if (options.Tools)
        {
            loop.Scenes.Survivors.Add(PreservedLauncherOptions.With<DeveloperToolsLauncherOption>());
        }

        if (options is { IsWatched: true, Tutorials: false })
        {
            loop.Scenes.Survivors.Add(TutorialsLauncherOption.Off());
        }

        // A screen or a night opens only if Begin returns true. If both are asked for, the night
        // wins.
        if (options is { Screen: null, Stage: null })
        {
            GameStart.Play(loop, options.Launcher);
        }
        else if (GameStart.Begin(loop))
        {
            if (options.Stage is { } stage)
            {
                DeveloperScreens.PlayStage(loop, stage);
            }
            else
            {
                DeveloperScreens.Open(loop, options.Screen!);
            }
        }
    }

    private static int ExitCode(GameLoop loop) => GameStart.HasFailed(loop) ? 1 : 0;
}
