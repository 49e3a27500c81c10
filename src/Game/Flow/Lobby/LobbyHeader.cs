/*
 * Lays out two rows over the lobby: the player's level beside the settings button, and below them
 * the purses. The purses for energy and atoms are kept in fields because they take turns in one
 * slot, while those for soft and hard currency stay. LobbyPage calls Show after each change of
 * place to choose between the two.
 */
using System.Numerics;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Lobby;

namespace Brightloom.Vantra.Flow.Lobby;

/// <summary>At the top of the lobby: who the player is, and below it what they own.</summary>
internal sealed class LobbyHeader : Column
{
    private readonly Purse energy;
    private readonly Purse atoms;

    public LobbyHeader(IShopOpener shop, IWindowBuilder windows)
        : base(16)
    {
        energy = new Purse("Ui/energy", "", () => windows.Open<PurchaseEnergyWindow>())
        {
            Width = Length.Fill,
            Logic = [new EnergyIndicator(), new EnergyRewardGoal()],
        };
        atoms = PurseOf(Atom.Instance);
        // Energy stands in the shared slot until Show is first called.
        atoms.Active = false;
        Width = Length.Fill;
        Height = LobbyTab.HeaderHeight;
        // Fills narrow windows but grows no wider than 1080; the height isn't limited here.
        MaxSize = new Vector2(1080, float.MaxValue);
        Anchor = At.Top;
        Padding = new Edges(36, 28, 28, 0);
        Content =
        [
            new Row(24)
            {
                Width = Length.Fill,
                Content =
                [
                    new PlayerLevelIndicator { Width = Length.Fill },
                    new ActionButton(icon: "Icons/Cog") { Width = 116, Height = 116, MinSize = default, Logic = [new WindowOpener<SettingsWindow>()] },
                ],
            },
            new Row(20)
            {
                Width = Length.Fill,
                Content =
                [
                    energy,
                    atoms,
                    PurseOf(SoftCurrency.Instance, shop.OpenGoldShop),
                    PurseOf(HardCurrency.Instance, shop.OpenGemsShop),
                ],
            },
        ];
    }

    /// <summary>What a place takes or gives stands here.</summary>
    public void Show(LobbyTabType place)
    {
        // Evolve and Trials show atoms, other places energy. One is set from the other, so exactly
        // one of them is active after each call.
        atoms.Active = place is LobbyTabType.Evolve or LobbyTabType.Trials;
        energy.Active = !atoms.Active;
    }

    /// <summary>
    /// Without an action the purse gets null for it, as with atoms; the two shop currencies pass
    /// the way to their shop.
    /// </summary>
    private static Purse PurseOf(ICurrencyType currency, Action? more = null) => new(currency.Icon, "", more)
    {
        Width = Length.Fill,
        Logic = [new CurrencyIndicator(currency), new CurrencyPackRewardGoal(currency)],
    };
}
