using Brightloom.Desktop.Pictures;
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
    private static readonly string ArtFolder = Path.Combine(ResourceFiles.FindFolder(), "Art");
    private static readonly string CacheFolder = Path.Combine(Path.GetTempPath(), "vantra-cache");

    public static int Run(Options options)
    {
        return options.Headless ? RunHeadless(options) : RunInWindow(options);
    }

    private static int RunHeadless(Options options)
    {
        var screen = new Screen();
        var platform = new Platform(screen, null, new SvgPictures(ArtFolder, loud: true), new SkiaGlyphs(), new SilentSound());
        var loop = new GameLoop(platform);
        if (!Open(loop, options))
        {
            return 2;
        }

        HeadlessHost.Run(loop, options.Seconds!.Value);
        return 0;
    }

    private static int RunInWindow(Options options)
    {
        var screen = new Screen();
        using var window = new RaylibWindow("Vantra", screen, options.Size);
        using var atlas = new Atlas(window.Renderer, CacheFolder);
        var pictures = new SvgPictures(ArtFolder, loud: true, atlas, screen.Density);
        var loop = new GameLoop(new Platform(screen, window.Renderer, pictures, new SkiaGlyphs(atlas), new SilentSound())
        {
            Folder = UserFolder.Of("Vantra"),
        });
        if (!Open(loop, options))
        {
            return 2;
        }

        window.Run(loop, seconds =>
        {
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
