using Brightloom.Desktop.Machine;
using Brightloom.Desktop.Pictures;
using Brightloom.Desktop.Sound;
using Brightloom.Desktop.Window;
using Brightloom.Engine;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Sound;
using Brightloom.Vantra.Tools.Screens;

namespace Brightloom.Vantra;

/// <summary>Puts a host, with or without a window, and the game together.</summary>
internal static class Launcher
{
    public static int Run(Options options)
    {
        var timings = new Timings(options.Timings);
        timings.Done("runtime");
        ResourceFiles resources = new ResourceFiles(ResourceFiles.FindFolder());
        return options.Headless ? RunHeadless(options, resources) : RunInWindow(options, resources, timings);
    }

    private static int RunHeadless(Options options, ResourceFiles resources)
    {
        UserFolder folder = UserFolder.Temporary();
        var pictures = new SvgPictures(resources.FolderOf("Art"), loud: true);
        var loop = new GameLoop(new Platform(new Screen(), null, pictures, new SkiaGlyphs(), new SilentSound())
        {
            Resources = resources,
            Folder = folder,
        });
        if (!Open(loop, options))
        {
            return 2;
        }

        HeadlessHost.Run(loop, options.Seconds!.Value);
        folder.Delete();
        return 0;
    }

    private static int RunInWindow(Options options, ResourceFiles resources, Timings timings)
    {
        UserFolder folder = UserFolder.Of("Vantra");
        var screen = new Screen();
        var library = new SoundLibrary(resources);
        library.PrepareInBackground();
        var mixer = new Mixer(library);
        using var window = new RaylibWindow("Vantra", screen, options.Size);
        timings.Done("window");
        using var speakers = new Speakers(mixer);
        using var atlas = new Atlas(window.Renderer, folder.PathOf("cache"));
        var pictures = new SvgPictures(resources.FolderOf("Art"), loud: true, atlas, screen.Density);
        var loop = new GameLoop(new Platform(screen, window.Renderer, pictures, new SkiaGlyphs(atlas), mixer)
        {
            Clipboard = new RaylibClipboard(),
            Resources = resources,
            Folder = folder,
            Language = SystemLanguage.Tag,
            OpenWebPage = WebBrowser.Open,
        });
        using Preferences preferences = loop.Preferences;
        timings.Done("pictures, letters and sound");
        if (!Open(loop, options))
        {
            return 2;
        }

        timings.Done("first scene");
        bool first = true;
        window.Run(loop, seconds =>
        {
            if (first)
            {
                first = false;
                timings.Done("first picture");
            }

            pictures.Update(screen.Density);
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
        return 0;
    }

    private static bool Open(GameLoop loop, Options options)
    {
        loop.UseThisThread();
        TaskScheduler.UnobservedTaskException += (_, failure) => Log.Exception(failure.Exception, "A task that nobody awaited");
        string name = options.Screen ?? "sprites";
        if (DeveloperScreens.TryOpen(loop, name))
        {
            return true;
        }

        Console.Error.WriteLine($"There is no screen \"{name}\", only: {string.Join(", ", DeveloperScreens.Names)}.");
        return false;
    }
}
