namespace Brightloom.Vantra.Flow;

/// <summary>What follows whenever the player comes into the lobby: what the last battle earned, news, gifts.</summary>
public interface ILobbyFlow
{
    void OnEnteredLobby();
}
