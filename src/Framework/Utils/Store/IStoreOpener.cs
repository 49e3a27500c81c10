namespace Brightloom.Framework.Utils.Store;

/// <summary>Shows the player where the game is to be had: for an update, or for a rating.</summary>
public interface IStoreOpener
{
    void OpenPlatformStore();
}
