using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Flow;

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

/// <summary>Brings in the services and the loading scene, then takes the splash away.</summary>
internal sealed class SplashStarter(GameLoop loop) : Component
{
    protected override void OnStart() => Run().Forget();

    private async Task Run()
    {
        // The splash has to be seen before the services keep the machine busy.
        await loop.Waits.NextFrame();

        // They ask for the player's language and volume once, as they start.
        await loop.Preferences.WhenRead();
        if (GameStart.StartServices(loop))
        {
            loop.Scenes.Load(SceneNames.Loader);
        }

        await loop.Scenes.Unload(Object.Scene!);
    }
}
