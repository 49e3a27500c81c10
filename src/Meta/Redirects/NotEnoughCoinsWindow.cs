/*
 * Sends a player short of gold to the lobby's battle tab, where more can be earned.
 */
using Brightloom.Vantra.Meta.Lobby;

namespace Brightloom.Vantra.Meta.Redirects;

/// <summary>Gold is earned in battles.</summary>
internal sealed class NotEnoughCoinsWindow(ILobbyTabsSwitcher tabs) : NotEnoughCurrencyWindow("Ui/gold", "info.notEnoughCoins")
{
    protected override void LeadToMore() => tabs.SwitchTo(LobbyTabType.Battle);
}
