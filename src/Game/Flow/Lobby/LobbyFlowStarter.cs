namespace Brightloom.Vantra.Flow.Lobby;

/// <summary>In the lobby's scene: tells the game that the player is here.</summary>
internal sealed class LobbyFlowStarter : Component
{
    [Inject]
    private ILobbyFlow LobbyFlow { get; set; } = null!;

    [Inject]
    private IReadOnlyList<IBackToLobbyListener> BackToLobbyListeners { get; set; } = [];

    [Inject]
    private AppLife App { get; set; } = null!;

    protected override void OnStart()
    {
        App.Reach("lobby");
        foreach (IBackToLobbyListener listener in BackToLobbyListeners)
        {
            listener.OnBackToLobby();
        }

        LobbyFlow.OnEnteredLobby();
    }
}
