namespace Brightloom.Vantra.Flow;

/// <summary>Every service bound to this is told when the lobby opens, before anything else happens there.</summary>
public interface IBackToLobbyListener
{
    void OnBackToLobby();
}
