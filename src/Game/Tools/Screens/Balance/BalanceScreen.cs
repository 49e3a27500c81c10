using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Vantra.Look;

namespace Brightloom.Vantra.Tools.Screens.Balance;

/// <summary>What each skill is worth at each level against three crowds. It fights for half a minute until all is known.</summary>
internal static class BalanceScreen
{
    public static void Build(Scene scene, GameLoop loop) => scene.Attach(new Canvas(loop.Ui)).Attach(new Element
    {
        Width = Length.Fill,
        Height = Length.Fill,
        Content = [new Backdrop()],
        Logic = [new BalancePage()],
    });
}
