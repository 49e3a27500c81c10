using Brightloom.Framework.Connectivity.Internet;
using Brightloom.Framework.UI;

namespace Brightloom.Vantra.Connectivity;

/// <inheritdoc cref="INoInternetWindow"/>
internal sealed class NoInternetNotice(IWindowBuilder builder, IOpenWindows windows) : INoInternetWindow
{
    public bool IsOpen => windows.IsOpen<NoInternetWindow>();

    public void Open(bool canBeClosed)
    {
        if (!IsOpen)
        {
            builder.Open(new NoInternetWindow.Options(canBeClosed));
        }
    }

    public void Close() => windows.Close<NoInternetWindow>();
}
