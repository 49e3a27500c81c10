using Brightloom.Vantra.Battle.Stage;
using Keystave.Scenes;

namespace Brightloom.Vantra.Flow;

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

/// <summary>Binds what the whole application knows of the stage.</summary>
[Install]
public sealed class StageInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IStageEventEmitter, IStageEventsInvoker>().ImplementedBy<StageEventEmitter>().AsSingleton();
}
