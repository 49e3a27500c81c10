using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Flow.Lobby;

namespace Brightloom.Vantra.Flow;

/// <summary>Moves the player between the lobby and the levels. One move at a time.</summary>
public interface IScenesFlow
{
    /// <summary>Behind the screen's cover, which it shows and takes away again.</summary>
    /// <param name="levelName">The level to leave; null if there is none.</param>
    Task ReturnToLobby(string? levelName);

    /// <summary>
    /// Gives the scene of the level, where <see cref="Stage.StageSetup"/> can start the run. Cover the screen before:
    /// <see cref="IScreenFade"/>.
    /// </summary>
    Task<Scene> SwitchToStage(string levelName);
}

/// <inheritdoc cref="IScenesFlow"/>
internal sealed class ScenesFlow(SceneHost scenes, Waits waits, IScreenFade screenFade) : IScenesFlow
{
    public async Task<Scene> SwitchToStage(string levelName)
    {
        // Also a developer screen that shows it.
        await (scenes.First<LobbyPage>(includeInactive: true)?.Object.Scene is { } lobby ? scenes.Unload(lobby) : Task.CompletedTask);
        await TryUnload(SceneNames.BattleEmulation);
        await TryUnload(SceneNames.Starter);
        Scene level = scenes.Load(levelName);
        scenes.SetActive(level);
        return level;
    }

    public async Task ReturnToLobby(string? levelName)
    {
        await screenFade.Show();
        await waits.Seconds(1);
        await TryUnload(SceneNames.BattleEmulation);

        // Still there if the way into the level ended before it began.
        await TryUnload(SceneNames.Lobby);
        if (!string.IsNullOrEmpty(levelName))
        {
            await TryUnload(levelName);
        }

        scenes.Load(SceneNames.Lobby);
        await screenFade.Hide();
    }

    private Task TryUnload(string name) => scenes.Find(name) is { } scene ? scenes.Unload(scene) : Task.CompletedTask;
}

/// <summary>Puts the lobby in the place of the loading picture.</summary>
public sealed class SwitchToLobbyCommand(SceneHost scenes) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        scenes.Load(SceneNames.Lobby);
        if (scenes.Find(SceneNames.Loader) is { } loader)
        {
            scenes.Unload(loader);
        }
    }
}

/// <summary>The scenes of the game besides the levels, which are called as their stages are.</summary>
public static class SceneNames
{
    /// <summary>The first picture, while the services start.</summary>
    public const string Splash = "Splash";

    /// <summary>Holds the services and stays for good.</summary>
    public const string AppEnvironment = "App Environment";

    public const string Loader = "Loader";

    public const string Lobby = "Lobby";

    /// <summary>Where developers say how a battle ends instead of playing it.</summary>
    public const string BattleEmulation = "BattleEmulation";

    /// <summary>Where developers start a single stage.</summary>
    public const string Starter = "starter";
}
