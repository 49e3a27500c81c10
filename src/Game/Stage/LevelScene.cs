using Keystave.Scenes;

namespace Brightloom.Vantra.Stage;

/// <summary>The scene of every level: a battle with services of its own, on the land of the chosen stage.</summary>
internal static class LevelScene
{
    public static void Build(Scene scene, GameLoop loop)
    {
        scene.Add(new SceneInstaller("Stage"));
        scene.Add(Style.Windows(loop.Ui));
        scene.Add(new LevelStarter());
    }
}
