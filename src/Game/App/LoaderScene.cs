using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Vantra.Look;

namespace Brightloom.Vantra.App;

/// <summary>What the player sees until the lobby is ready.</summary>
internal static class LoaderScene
{
    public static void Build(Scene scene, GameLoop loop)
    {
        scene.Add(Style.Windows(loop.Ui));
        scene.Attach(new Canvas(loop.Ui)).Attach(new Element
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Content =
            [
                new Backdrop(),
                new Image("App/title") { Width = 900, Offset = new(0, -320) },
                new Image("Characters/hero", 420) { Offset = new(0, 260) },
            ],
        });
    }
}
