using Brightloom.Engine.Drawing;
using Brightloom.Engine.Input;
using Brightloom.Engine.Scenes;

namespace Brightloom.Engine.Frame;

/// <summary>
/// The heart of the running game: its parts, and the order in which each step moves them. A host calls
/// <see cref="Step"/> sixty times a second and <see cref="Paint"/> whenever the display wants a new picture.
/// </summary>
public sealed class GameLoop(Platform platform)
{
    private readonly DrawList drawList = new();

    /// <summary>First in every step, right after the input: services that tick.</summary>
    public event Action<FrameClock>? Ticking;

    /// <summary>The battle: the entity world with all its systems.</summary>
    public event Action<FrameClock>? Simulating;

    public Platform Platform { get; } = platform;

    public FrameClock Clock { get; } = new();

    public PlayerInput Input { get; } = new();

    public Screen Screen => Platform.Screen;

    public SceneHost Scenes { get; } = new();

    public AppLife App { get; } = new();

    /// <summary>What shows where nothing is painted.</summary>
    public Color Background { get; set; } = Color.Hex("#14102B");

    /// <summary>One sixtieth of a second of the whole game, always in this order.</summary>
    public void Step()
    {
        Clock.Advance();
        Input.BeginStep();
        Guard(Ticking, "Ticking");
        Scenes.Update(Clock);
        Scenes.Tweens.Update(Clock);
        Guard(Simulating, "Simulating");
        Scenes.LateUpdate(Clock);
        Scenes.ClearDestroyed();
        Platform.Sound.Update();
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

    private void Guard(Action<FrameClock>? part, string name)
    {
        try
        {
            part?.Invoke(Clock);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, name);
        }
    }
}
