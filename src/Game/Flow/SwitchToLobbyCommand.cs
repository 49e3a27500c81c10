namespace Brightloom.Vantra.Flow;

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
