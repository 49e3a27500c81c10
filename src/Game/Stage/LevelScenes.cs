/*
 * Registers, under each level's name, a callback that builds its scene with LevelScene.Build, the
 * same for all levels.
 */
using Brightloom.Vantra.Battle.Stage;

namespace Brightloom.Vantra.Stage;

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
