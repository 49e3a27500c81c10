using Brightloom.Engine.Drawing;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui;

namespace Brightloom.Framework.UI;

/// <summary>The place of a scene's windows, above all else in it, and how they look while they come and go.</summary>
public sealed class UiRoot(UiHost ui, UiRootType type = UiRootType.Local) : Component
{
    private const int CanvasOrder = 100;

    public UiHost Ui => ui;

    public UiRootType Type => type;

    /// <summary>The colour of <see cref="WindowBackground.Dimmed"/>.</summary>
    public Color Darkness { get; init; } = Color.Black.Fade(0.7f);

    public float DarknessSeconds { get; init; } = 0.3f;

    /// <summary>For windows that don't choose one of their own.</summary>
    public UiFader Fader { get; init; } = new BumpCrossFader();

    internal Element Windows { get; } = Layer("Windows");

    internal Element PopUps { get; } = Layer("Pop-ups");

    protected override void OnCreated()
    {
        int order = type == UiRootType.Global ? CanvasOrder + 1 : CanvasOrder;
        Object.Attach(new Canvas(ui, order, "Window canvas") { Content = [Windows, PopUps] });
    }

    private static Element Layer(string name) => new(name) { Width = Length.Fill, Height = Length.Fill };
}

/// <summary>Which <see cref="UiRoot"/> a window opens on. Where none fits, it takes any.</summary>
[Flags]
public enum UiRootType
{
    /// <summary>That of the application: its windows outlive the scene the player is in.</summary>
    Global = 1,

    /// <summary>That of the scene the player is in.</summary>
    Local = 2,

    Any = Global | Local,
}
