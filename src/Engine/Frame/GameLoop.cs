using Brightloom.Engine.Drawing;
using Brightloom.Engine.Input;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui;

namespace Brightloom.Engine.Frame;

/// <summary>
/// The heart of the running game: its parts, and the order in which each step moves them. A host calls
/// <see cref="Step"/> sixty times a second and <see cref="Paint"/> whenever the display wants a new picture.
/// </summary>
public sealed class GameLoop
{
    /// <summary>What shows where nothing is painted.</summary>
    private static readonly Color Background = Color.Hex("#14102B");

    private readonly DrawList drawList = new();
    private readonly MainThread mainThread = new();
    private readonly long start;

    public GameLoop(Platform platform)
    {
        Platform = platform;
        start = platform.Time.GetTimestamp();
        Waits = new Waits(Clock);
        Preferences = new Preferences(platform.Folder, Waits);
        Ui = new UiHost(platform, Clock, Input);
    }

    /// <summary>First in every step, right after the input: services that tick.</summary>
    public event Action<FrameClock>? Ticking;

    /// <summary>The battle: the entity world with all its systems.</summary>
    public event Action<FrameClock>? Simulating;

    public Platform Platform { get; }

    public FrameClock Clock { get; } = new();

    public PlayerInput Input { get; } = new();

    public Screen Screen => Platform.Screen;

    public SceneHost Scenes { get; } = new();

    public UiHost Ui { get; }

    public AppLife App { get; } = new();

    /// <summary>Awaitable frames, seconds and conditions.</summary>
    public Waits Waits { get; }

    public Preferences Preferences { get; }

    /// <summary>Seconds on the wall since the start, with those in which the game stood still; for measuring it.</summary>
    public double RealSeconds => Platform.Time.GetElapsedTime(start).TotalSeconds;

    /// <summary>
    /// How long the machine worked for the latest picture, with the steps before it; the host says so. Sixty pictures a
    /// second leave 0.0167 for each.
    /// </summary>
    public double BusySeconds { get; set; }

    /// <summary>
    /// Makes this the thread that awaited code returns to; a program says so before it starts the game. Nothing changes
    /// where others provide for such a thread, as a test runner does; of several games the latest one has it.
    /// </summary>
    public void UseThisThread()
    {
        if (SynchronizationContext.Current is null or MainThread)
        {
            SynchronizationContext.SetSynchronizationContext(mainThread);
        }
    }

    /// <summary>One sixtieth of a second of the whole game, always in this order.</summary>
    public void Step()
    {
        UseThisThread();
        Clock.Advance();
        Input.BeginStep();
        Ticking.Raise(Clock);
        Ui.RouteInput();
        Scenes.Update(Clock);
        Scenes.Tweens.Update(Clock);
        mainThread.Continue();
        Waits.Continue();
        Simulating.Raise(Clock);
        Scenes.LateUpdate(Clock);
        Waits.ContinueAtEndOfFrame();
        Scenes.ClearDestroyed();
        Ui.LayOut();
    }

    /// <summary>Ends the game if it hasn't ended by itself; whoever is told gets one more step to finish in.</summary>
    public void End()
    {
        if (!App.IsClosing)
        {
            App.Close();
            Step();
        }
    }

    /// <summary>Puts the present state on the screen; it moves nothing.</summary>
    public void Paint()
    {
        if (Platform.Renderer is null)
        {
            return;
        }

        drawList.Clear();
        Scenes.Paint(drawList);
        Platform.Renderer.Draw(drawList, Background);
    }
}
