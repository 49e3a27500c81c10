/*
 * Leads both requests, for gems and for gold, to the same shop tab through the lobby's switcher.
 */
using Brightloom.Vantra.Flow.Lobby;

namespace Brightloom.Vantra.Flow.Redirects;

/// <inheritdoc cref="IShopOpener"/>
internal sealed class ShopOpener(ILobbyTabsSwitcher tabs) : IShopOpener
{
    public void OpenGemsShop() => tabs.SwitchTo(LobbyTabType.Shop);

    public void OpenGoldShop() => tabs.SwitchTo(LobbyTabType.Shop);
}
