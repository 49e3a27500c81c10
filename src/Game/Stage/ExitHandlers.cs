using Brightloom.Vantra.Flow;

namespace Brightloom.Vantra.Stage;

/// <summary>Leads the player out of a stage, back to where it was started.</summary>
internal interface IStageExitHandler
{
    /// <param name="levelName">The scene to leave.</param>
    Task PerformExit(string levelName);
}

internal sealed class ReturnToLobbyExitHandler(IScenesFlow scenes) : IStageExitHandler
{
    public Task PerformExit(string levelName) => scenes.ReturnToLobby(levelName);
}

internal sealed class ReturnToStarterExitHandler(IScreenFade screenFade, SceneHost scenes) : IStageExitHandler
{
    public async Task PerformExit(string levelName)
    {
        await screenFade.Show();
        await scenes.Unload(scenes.Find(levelName)!);
        scenes.Load(SceneNames.Starter);
        await screenFade.Hide();
    }
}
