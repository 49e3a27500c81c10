namespace Brightloom.Vantra.Meta.Lobby;

/// <summary>The places of the lobby. Configurations name them, so the numbers stay.</summary>
public enum LobbyTabType
{
    Shop = 0,
    Battle = 1,
    Equip = 2,
    Evolve = 3,
    Trials = 4,
}
