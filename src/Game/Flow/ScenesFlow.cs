using Brightloom.Engine.Tasks;

namespace Brightloom.Vantra.Flow;

/// <inheritdoc cref="IScenesFlow"/>
internal sealed class ScenesFlow(SceneHost scenes, Waits waits, IScreenFade screenFade) : IScenesFlow
{
    public async Task SwitchToStage(string levelName)
    {
        await TryUnload(SceneNames.Lobby);
        await TryUnload(SceneNames.BattleEmulation);
        await TryUnload(SceneNames.Starter);
        scenes.SetActive(scenes.Load(levelName));
    }

    public async Task ReturnToLobby(string? levelName)
    {
        await screenFade.Show();
        await waits.Seconds(1);
        await TryUnload(SceneNames.BattleEmulation);
        if (!string.IsNullOrEmpty(levelName))
        {
            await TryUnload(levelName);
        }

        scenes.Load(SceneNames.Lobby);
        await screenFade.Hide();
    }

    private Task TryUnload(string name) => scenes.Find(name) is { } scene ? scenes.Unload(scene) : Task.CompletedTask;
}
