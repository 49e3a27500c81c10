using Brightloom.Framework.Connectivity;
using Brightloom.Framework.UI.Widgets;

namespace Brightloom.Vantra;

/// <summary>Tells why something that goes by the day can't be opened now.</summary>
public sealed class NoConnectionWindow : Window
{
    protected override Element Build() => new WindowPanel(Localize.Key("info.noConnection.header"), Close)
    {
        Content =
        [
            new Icon("Icons/ClockAlertOutline", 160),
            new Label(Localize.Key("info.noConnection.body"), TextRoles.Name) { Width = Length.Fill, Wraps = true },
        ],
    };

    protected override void OnBackgroundClick() => Close();
}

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
