namespace Brightloom.Framework.Connectivity.Internet;

/// <summary>The window that tells the player that the internet is missing; there is at most one.</summary>
public interface INoInternetWindow
{
    bool IsOpen { get; }

    void Open(bool canBeClosed);

    void Close();
}
