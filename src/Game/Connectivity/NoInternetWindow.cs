/*
 * Shows the notice of missing internet, which the player can dismiss only if the Options with
 * which it was opened allow it.
 */
using Brightloom.Framework.Connectivity.Internet;

namespace Brightloom.Vantra.Connectivity;

/// <summary>Tells that the internet is missing. Open it through <see cref="INoInternetWindow"/>.</summary>
internal sealed class NoInternetWindow : Window<NoInternetWindow.Options>
{
    protected override UiRootType RootType => UiRootType.Any;

    protected override bool HideUnderlyingWindows => true;

    /// <summary>
    /// The panel gets null instead of Close when the window has to stay. OnBackgroundClick asks the
    /// same option, so the two ways out must change together.
    /// </summary>
    protected override Element Build() => new WindowPanel(Localize.Key("info.noInternet.header"), WindowOptions.CanBeClosed ? Close : null)
    {
        Content =
        [
            new Icon("Icons/WifiOff", 160),
            new Label(Localize.Key("info.noInternet.body"), TextRoles.Name) { Width = Length.Fill, Wraps = true },
        ],
    };

    protected override void OnBackgroundClick()
    {
        if (WindowOptions.CanBeClosed)
        {
            Close();
        }
    }

    public sealed record Options(bool CanBeClosed) : IWindowOptions<NoInternetWindow>;
}
