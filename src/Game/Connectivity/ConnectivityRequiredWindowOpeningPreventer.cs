using Brightloom.Framework.Connectivity;
using Brightloom.Framework.UI.Widgets;

namespace Brightloom.Vantra.Connectivity;

/// <summary>Beside the opener of a window that goes by the day: without a connection it says so instead.</summary>
public sealed class ConnectivityRequiredWindowOpeningPreventer : WindowOpeningPreventer
{
    [Inject]
    private IConnectivityChecker Connectivity { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    public override bool TryPreventOpening()
    {
        if (Connectivity.IsConnected())
        {
            return false;
        }

        Windows.Open<NoConnectionWindow>();
        return true;
    }
}
