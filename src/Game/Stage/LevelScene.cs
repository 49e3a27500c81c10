using Brightloom.Vantra.Battle.Rules.Arena;
using Brightloom.Vantra.Battle.Stage;
using Keystave.Scenes;

namespace Brightloom.Vantra.Stage;

/// <summary>The scene of every level: a battle with services of its own, on the land of the chosen stage.</summary>
internal static class LevelScene
{
    public static void Build(Scene scene, GameLoop loop)
    {
        scene.Add(new SceneInstaller("Stage"));
        scene.Add(Theme.Windows(loop.Ui));
        scene.Add(new StageSetup());
    }
}

/// <summary>Makes a scene of every level.</summary>
internal sealed class LevelScenes(GameLoop loop, IStagesRegistry stages) : IInitializable
{
    public Priority InitializationPriority => Priority.Simple;

    public void Initialize()
    {
        foreach (LevelShape level in stages.Levels)
        {
            loop.Scenes.Register(level.Name, scene => LevelScene.Build(scene, loop));
        }
    }
}
