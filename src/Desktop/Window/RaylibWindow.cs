using System.Diagnostics;
using System.Numerics;
using Brightloom.Desktop.Pictures;
using Brightloom.Desktop.Rendering;
using Brightloom.Engine.Frame;
using Raylib_cs;
using Screen = Brightloom.Engine.Drawing.Screen;

namespace Brightloom.Desktop.Window;

/// <summary>The game's window: shows what the loop paints and moves the loop sixty times a second.</summary>
public sealed class RaylibWindow : IDisposable
{
    private const float IconDensity = 0.5f;

    private readonly Screen screen;
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private bool isClosed;

    /// <param name="size">In points; null takes an upright window that fits the display.</param>
    public RaylibWindow(string title, Screen screen, Vector2? size = null)
    {
        this.screen = screen;
        RaylibLog.Connect();

        // AlwaysRunWindow: else the library would stand still while the window is minimised, before the game knows of it.
        Raylib.SetConfigFlags(ConfigFlags.VSyncHint | ConfigFlags.ResizableWindow | ConfigFlags.HighDpiWindow | ConfigFlags.HiddenWindow
            | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow((int)(size?.X ?? 540), (int)(size?.Y ?? 960), title);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(270, 360);
        if (size is null)
        {
            FitDisplay();
        }

        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);

        // Only then the library knows the size that the display gave the window: the first picture stays for the whole launch.
        Raylib.PollInputEvents();
        Renderer = new RaylibRenderer(screen);
        ReadSize();
    }

    public RaylibRenderer Renderer { get; }

    private static float PixelsPerPoint => (float)Raylib.GetRenderWidth() / Math.Max(1, Raylib.GetScreenWidth());

    /// <summary>Runs the game until its window closes or it ends itself; the last step always runs to its end.</summary>
    /// <param name="painted">After every picture, before it is shown, with the seconds since the start.</param>
    public void Run(GameLoop loop, Action<double>? painted = null)
    {
        using var quickClicks = new QuickClicks();
        var input = new RaylibInput(loop.Input, quickClicks);
        var timer = new StepTimer();
        double shown = watch.Elapsed.TotalSeconds;
        bool isFirst = true;
        loop.Step();
        while (!loop.App.IsClosing)
        {
            ReadSize();
            loop.Paint();
            loop.BusySeconds = watch.Elapsed.TotalSeconds - shown;
            painted?.Invoke(watch.Elapsed.TotalSeconds);
            Raylib.SwapScreenBuffer();
            if (isFirst)
            {
                isFirst = false;
                loop.App.Reach("first picture");
            }

            WaitForDisplay(input, shown);
            double now = watch.Elapsed.TotalSeconds;
            int steps = timer.Advance(now - shown);
            shown = now;
            loop.App.SetFocus(Raylib.IsWindowFocused());
            loop.App.SetPaused(Raylib.IsWindowMinimized());
            if (isClosed)
            {
                loop.App.Close();
            }

            if (loop.App.IsClosing)
            {
                // Closed between two steps: whoever was told gets one more to finish in.
                loop.Step();
                return;
            }

            for (int i = 0; i < steps && !loop.App.IsClosing; i++)
            {
                loop.Step();
            }

            if (loop.App.IsPaused)
            {
                // A game that nobody sees may be ended without a word.
                loop.Preferences.Flush();
                SleepWhileMinimized(loop.Platform);
                shown = watch.Elapsed.TotalSeconds;
            }
        }
    }

    /// <summary>Marks the window and its place in the task bar with one of the game's pictures.</summary>
    public unsafe void ShowIcon(SvgPictures pictures, string name)
    {
        // There windows have none, and the library would complain.
        if (OperatingSystem.IsMacOS())
        {
            return;
        }

        Raster icon = pictures.Draw(name, IconDensity);
        fixed (byte* pixels = icon.Pixels)
        {
            Raylib.SetWindowIcon(new Image
            {
                Data = pixels,
                Width = icon.Width,
                Height = icon.Height,
                Mipmaps = 1,
                Format = PixelFormat.UncompressedR8G8B8A8,
            });
        }
    }

    /// <summary>Writes what was painted last as a PNG file.</summary>
    public void SavePicture(string file)
    {
        Image image = Raylib.LoadImageFromScreen();
        bool written = Raylib.ExportImage(image, file);
        Raylib.UnloadImage(image);
        if (!written)
        {
            throw new IOException($"The picture can't be written to {file}: is its folder there, and does the name end in .png?");
        }
    }

    public void Dispose() => Raylib.CloseWindow();

    private static void FitDisplay()
    {
        int display = Raylib.GetCurrentMonitor();
        int height = Math.Clamp(Raylib.GetMonitorHeight(display) * 85 / 100, 480, 1920);
        int width = height * 9 / 16;
        Raylib.SetWindowSize(width, height);
        Vector2 corner = Raylib.GetMonitorPosition(display);
        Raylib.SetWindowPosition(
            (int)corner.X + ((Raylib.GetMonitorWidth(display) - width) / 2),
            (int)corner.Y + ((Raylib.GetMonitorHeight(display) - height) / 2));
    }

    private void SleepWhileMinimized(Platform platform)
    {
        float volume = platform.Sound.MasterVolume;
        platform.Sound.MasterVolume = 0;
        while (Raylib.IsWindowMinimized() && !isClosed)
        {
            Thread.Sleep(50);
            PollEvents();
            if (platform.Notices.IsClicked)
            {
                Raylib.RestoreWindow();
            }
        }

        platform.Sound.MasterVolume = volume;
    }

    // The library forgets with each look that the player closed the window, and a frame has many.
    private void PollEvents()
    {
        Raylib.PollInputEvents();
        isClosed |= Raylib.WindowShouldClose();
    }

    private void ReadSize() => screen.Resize(new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()));

    // The swap waits for the display. Where it doesn't, the rest of the display's time is slept away here.
    private void WaitForDisplay(RaylibInput input, double last)
    {
        int rate = screen.FrameLimit ?? Math.Max(60, Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()));
        double due = last + (1.0 / rate) - 0.001;
        do
        {
            PollEvents();
            input.Poll(PixelsPerPoint);
            if (watch.Elapsed.TotalSeconds < due - 0.001)
            {
                Thread.Sleep(1);
            }
        }
        while (watch.Elapsed.TotalSeconds < due);
    }
}
