namespace Brightloom.Vantra.App;

/// <summary>The first picture, shown while the services start.</summary>
internal static class SplashScene
{
    public static void Build(Scene scene, GameLoop loop)
    {
        scene.Attach(new Canvas(loop.Ui)).Attach(new LoadingPicture());
        scene.Add(new SplashStarter(loop));
    }
}
