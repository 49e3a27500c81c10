namespace Brightloom.Vantra.Meta.Redirects;

/// <summary>Leads the player to the part of the shop that they look for.</summary>
public interface IShopOpener
{
    void OpenGemsShop();

    void OpenGoldShop();
}
