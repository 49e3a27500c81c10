namespace Brightloom.Vantra.Connectivity;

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
