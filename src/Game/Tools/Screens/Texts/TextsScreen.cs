using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Vantra.Look;

namespace Brightloom.Vantra.Tools.Screens.Texts;

/// <summary>All texts of the game in all its languages, with those that are missing or too long.</summary>
internal static class TextsScreen
{
    public static void Build(Scene scene, GameLoop loop) => scene.Attach(new Canvas(loop.Ui)).Attach(new Element
    {
        Width = Length.Fill,
        Height = Length.Fill,
        Content = [new Backdrop()],
        Logic = [new TextsPage()],
    });
}
