using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Vantra.Look;

namespace Brightloom.Vantra.Tools.Screens.Time;

/// <summary>The game's clock and day, to be moved, and the windows about the connection.</summary>
internal static class TimeScreen
{
    public static void Build(Scene scene, GameLoop loop) => scene.Attach(new Canvas(loop.Ui)).Attach(new Element
    {
        Width = Length.Fill,
        Height = Length.Fill,
        Content = [new Backdrop()],
        Logic = [new TimePage()],
    });
}
