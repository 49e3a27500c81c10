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
