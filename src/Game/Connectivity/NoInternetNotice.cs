/*
 * Opens and closes NoInternetWindow for the rest of the game and keeps no state, as IsOpen asks
 * the checker each time.
 */
using Brightloom.Framework.Connectivity.Internet;

namespace Brightloom.Vantra.Connectivity;

/// <inheritdoc cref="INoInternetWindow"/>
internal sealed class NoInternetNotice(IWindowBuilder builder, ICurrentWindowsChecker windows, IWindowCloser closer) : INoInternetWindow
{
    public bool IsOpen => windows.IsOpened<NoInternetWindow>();

    public void Open(bool canBeClosed)
    {
        // A call while the window is open does nothing, so the canBeClosed of the first call stays
        // in force.
        if (!IsOpen)
        {
            builder.Open(new NoInternetWindow.Options(canBeClosed));
        }
    }

    public void Close() => closer.CloseWindow<NoInternetWindow>();
}
