/*
 * Lays out the lobby tab where the hero is dressed: a room of fixed height at the top and the
 * inventory in the space below. The constructor builds the whole tree, with two columns of places
 * beside the hero, each place run by its own OutfitItemIndicator. The two purses are made before
 * the tree because they stand in its bottom row and are also handed to EquipmentPanel, which
 * swells one of them when an item is put on.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Lobby;

namespace Brightloom.Vantra.Meta.Equipment.Wardrobe;

/// <summary>The tailor's room: the hero before the mirror in all that he wears, and below him all that he could wear.</summary>
public sealed class WardrobeTab : LobbyTab
{
    /// <summary>
    /// Both the height of the room and the top margin of the inventory panel, so that the one
    /// begins where the other ends.
    /// </summary>
    private const float RoomHeight = 676;

    public WardrobeTab()
        : base(LobbyTabType.Equip, "Lobby/icon-coat", new Town.Place("Lobby/workshop", Color.Hex("#B04BD8")))
    {
        var attack = new Purse("Icons/Sword", "") { Logic = [new PlayerStatsIndicator(PlayerStatsType.Attack)] };
        var health = new Purse("Icons/Heart", "") { Logic = [new PlayerStatsIndicator(PlayerStatsType.Health)] };
        Attach(new TabFront
        {
            Content =
            [
                new Element
                {
                    Width = Length.Fill,
                    Height = RoomHeight,
                    Anchor = At.Top,
                    Logic = [new EquipmentPanel(attack, health)],
                    Content =
                    [
                        new Image("Wardrobe/room") { Anchor = At.Top },
                        new DressedHero { Anchor = At.Top, Margin = new Edges(0, 124, 0, 0) },
                        PlacesFor(At.TopLeft, EquipmentType.Weapon, EquipmentType.Necklace, EquipmentType.Gloves),
                        PlacesFor(At.TopRight, EquipmentType.Armour, EquipmentType.Belt, EquipmentType.Shoes),
                        new Row(24) { Anchor = At.Bottom, Margin = new Edges(0, 0, 0, 14), Content = [attack, health] },
                    ],
                },
                new Panel
                {
                    Width = Length.Fill,
                    Height = Length.Fill,
                    Margin = new Edges(0, RoomHeight, 0, 0),
                    Padding = new Edges(40, 36, 40, 36),
                    Logic = [new InventoryView()],
                },
            ],
        });
    }

    /// <summary>
    /// Places follow the order of the types given. The side margins are both 44, so the same edges
    /// serve the left and the right column.
    /// </summary>
    private static Column PlacesFor(Vector2 side, params ReadOnlySpan<EquipmentType> types)
    {
        var column = new Column(22) { Anchor = side, Margin = new Edges(44, 54, 44, 0) };
        foreach (EquipmentType type in types)
        {
            column.Attach(new Element { Width = Theme.Cell.Size, Height = Theme.Cell.Size, Logic = [new OutfitItemIndicator(type)] });
        }

        return column;
    }
}

/// <summary>Shows which of the hero's values a new piece has raised.</summary>
internal sealed class EquipmentPanel(Element attack, Element health) : Component
{
    [Inject]
    private IOutfitEventsEmitter Outfit { get; set; } = null!;

    [Inject]
    private IEquipmentStatsProvider Stats { get; set; } = null!;

    protected override void OnCreated() => Outfit.ItemPutOn += OnPutOn;

    protected override void OnDestroyed() => Outfit.ItemPutOn -= OnPutOn;

    /// <summary>
    /// The item's own kind of stat decides, not a comparison with what was worn before: Attack
    /// swells the attack purse, any other kind the health purse.
    /// </summary>
    private void OnPutOn(IEquipmentItem item) => (Stats.GetStatsFor(item).Type == PlayerStatsType.Attack ? attack : health).Swell(1.25f);
}
