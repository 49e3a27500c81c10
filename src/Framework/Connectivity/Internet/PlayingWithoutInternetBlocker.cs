using Brightloom.Engine.Tasks;
using Keystave.Injection;

namespace Brightloom.Framework.Connectivity.Internet;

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
