using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Vantra.Look;

namespace Brightloom.Vantra.Tools.Screens.Windows;

/// <summary>All kinds of windows that the game talks to the player with, opened by hand or, for a picture, by themselves.</summary>
internal static class WindowsScreen
{
    /// <param name="show">What is open from the start.</param>
    public static void Build(Scene scene, GameLoop loop, Action<WindowsPage>? show = null) => scene.Attach(new Canvas(loop.Ui)).Attach(new Element
    {
        Width = Length.Fill,
        Height = Length.Fill,
        Content = [new Backdrop()],
        Logic = [new WindowsPage(show)],
    });
}
