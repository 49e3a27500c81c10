namespace Brightloom.Vantra.Flow.Lobby;

/// <summary>Where the player is between battles.</summary>
internal static class LobbyScene
{
    public static void Build(Scene scene, GameLoop loop)
    {
        scene.Add(Style.Windows(loop.Ui));
        scene.Add(new LobbyPage(loop.Ui));
        scene.Add(new LobbyFlowStarter());
    }
}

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
