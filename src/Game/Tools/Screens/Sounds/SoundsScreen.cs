using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Vantra.Look;

namespace Brightloom.Vantra.Tools.Screens.Sounds;

/// <summary>Every sound of the game by its id, to be heard and seen, with the player's switches.</summary>
internal static class SoundsScreen
{
    public static void Build(Scene scene, GameLoop loop) => scene.Attach(new Canvas(loop.Ui)).Attach(new Element
    {
        Width = Length.Fill,
        Height = Length.Fill,
        Content = [new Backdrop()],
        Logic = [new SoundsPage()],
    });
}
