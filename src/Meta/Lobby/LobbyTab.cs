using System.Numerics;

namespace Brightloom.Vantra.Meta.Lobby;

/// <summary>What the player finds at one place of the lobby.</summary>
public class LobbyTab : Element
{
    /// <summary>Of what stands above all tabs; a tab leaves this much free.</summary>
    public const float HeaderHeight = 232;

    /// <param name="icon">Of its button.</param>
    /// <param name="place">What stands there in the town.</param>
    public LobbyTab(LobbyTabType type, string icon, Town.Place place)
    {
        Type = type;
        Icon = icon;
        Place = place;
        Width = Length.Fill;
        Height = Length.Fill;
    }

    public LobbyTabType Type { get; }

    public string Icon { get; }

    public Town.Place Place { get; }

    /// <summary>Its texts begin with this.</summary>
    protected string TextKey => "lobby." + Type.ToString().ToLowerInvariant();

    public string Title => Localize.Key(TextKey);
}

/// <summary>Covers the town from the header down, no wider than the phones that it is drawn for.</summary>
public class TabFront : Element
{
    public TabFront()
    {
        Width = Length.Fill;
        Height = Length.Fill;
        MaxSize = new Vector2(1080, float.MaxValue);
        Margin = new Edges(0, LobbyTab.HeaderHeight + 8, 0, 0);
        Solid = true;
    }
}
