namespace Brightloom.Vantra.Flow;

/// <summary>What follows whenever the player comes into the lobby: what the last battle earned, news, gifts.</summary>
public interface ILobbyFlow
{
    void OnEnteredLobby();
}

/// <summary>Every service bound to this is told when the lobby opens, before anything else happens there.</summary>
public interface IBackToLobbyListener
{
    void OnBackToLobby();
}
