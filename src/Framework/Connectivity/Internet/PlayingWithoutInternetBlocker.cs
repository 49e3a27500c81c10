using Brightloom.Engine.Tasks;
using Keystave.Injection;

namespace Brightloom.Framework.Connectivity.Internet;

/// <summary>For games, or parts of one, that can't be played without the internet.</summary>
public interface IPlayingWithoutInternetBlocker
{
    /// <summary>Holds the player until the internet is there.</summary>
    Task EnsureConnection();

    /// <summary>From now on the player is held whenever the internet is missing.</summary>
    void StartWatchingForInternet();
}

/// <summary>The window that tells the player that the internet is missing; there is at most one.</summary>
public interface INoInternetWindow
{
    bool IsOpen { get; }

    void Open(bool canBeClosed);

    void Close();
}

/// <inheritdoc cref="IPlayingWithoutInternetBlocker"/>
public sealed class PlayingWithoutInternetBlocker(IInternetChecker checker, ILazyGetter<INoInternetWindow> window, Waits waits) : IPlayingWithoutInternetBlocker
{
    private bool isBlocking;

    public async Task EnsureConnection()
    {
        if (await Verify())
        {
            return;
        }

        window.Value.Open(canBeClosed: false);
        do
        {
            await waits.UnscaledSeconds(0.25);
        }
        while (!await Verify());
        window.Value.Close();
    }

    public void StartWatchingForInternet() => checker.InternetAvailabilityChanged += isAvailable =>
    {
        isBlocking = !isAvailable;
        if (isAvailable)
        {
            window.Value.Close();
        }
        else
        {
            KeepOpen().Forget();
        }
    };

    private async Task<bool> Verify()
    {
        checker.ForceVerification();
        return await checker.WaitForVerifiedStatus() == InternetStatus.Available;
    }

    // Others may close all windows, for example on the way to another scene.
    private async Task KeepOpen()
    {
        while (isBlocking)
        {
            window.Value.Open(canBeClosed: false);
            await waits.Until(() => !isBlocking || !window.Value.IsOpen);
        }
    }
}
