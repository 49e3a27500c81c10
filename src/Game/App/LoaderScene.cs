using Brightloom.Vantra.App.Launch;

namespace Brightloom.Vantra.App;

/// <summary>What the player sees during the launch, with a way out should it get stuck.</summary>
internal static class LoaderScene
{
    public static void Build(Scene scene, GameLoop loop)
    {
        var thread = new Meter(Palette.Gold) { Width = 720, Anchor = At.Bottom, Margin = new Edges(0, 0, 0, 210) };
        scene.Attach(new Canvas(loop.Ui) { Content = [new LoadingPicture(), thread] });
        scene.Add(Style.Windows(loop.Ui));
        scene.Add(new AppStarterView());
        scene.Add(new LaunchGuard(thread));
    }
}
