using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Vantra.Look;

namespace Brightloom.Vantra.Tools.Screens.Skills;

/// <summary>The cards of all skills at all levels in every language, as the player sees them.</summary>
internal static class SkillsScreen
{
    public static void Build(Scene scene, GameLoop loop) => scene.Attach(new Canvas(loop.Ui)).Attach(new Element
    {
        Width = Length.Fill,
        Height = Length.Fill,
        Content = [new Backdrop()],
        Logic = [new SkillsPage()],
    });
}
