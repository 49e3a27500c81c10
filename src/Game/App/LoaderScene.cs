namespace Brightloom.Vantra.App;

/// <summary>What the player sees during the launch, with a way out should it get stuck.</summary>
internal static class LoaderScene
{
    public static void Build(Scene scene, GameLoop loop)
    {
        var thread = new Meter(Palette.Gold) { Width = 720, Anchor = At.Bottom, Margin = new Edges(0, 0, 0, 210) };
        scene.Attach(new Canvas(loop.Ui) { Content = [new LoadingPicture(), thread] });
        scene.Add(Theme.Windows(loop.Ui));
        scene.Add(new AppStarterView());
        scene.Add(new LaunchGuard(thread));
    }
}

/// <summary>The hero on his way through the town, under the name of the game. Needs no service and no text.</summary>
internal sealed class LoadingPicture : Element
{
    private const float StreetsPerSecond = 0.28f;

    public LoadingPicture()
    {
        var town = new Town();
        Width = Length.Fill;
        Height = Length.Fill;
        Content =
        [
            town,
            new HeroFigure(470) { Mood = HeroMood.Runs, Anchor = At.Bottom, Margin = new Edges(0, 0, 0, Town.Ground - 190) },
            new Image("App/title@2") { Width = 940, Anchor = At.Top, Margin = new Edges(0, 420, 0, 0) },
        ];
        Add(new Way(town));
    }

    private sealed class Way(Town town) : Component, IUpdated
    {
        public void Update(FrameClock clock) => town.View += StreetsPerSecond * clock.UnscaledDelta;
    }
}
