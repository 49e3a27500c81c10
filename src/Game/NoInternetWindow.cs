/*
 * Shows a notice that the internet is missing, which the player may or may not be able to dismiss,
 * and offers a service to open and close it. NoInternetNotice opens the window with Options, whose
 * CanBeClosed decides both the panel's close action and the click on the background. The service
 * keeps no flag of its own but asks the window system whether the window is open.
 */
using Brightloom.Framework.Connectivity.Internet;

namespace Brightloom.Vantra;

/// <summary>Tells that the internet is missing. Open it through <see cref="INoInternetWindow"/>.</summary>
internal sealed class NoInternetWindow : Window<NoInternetWindow.Options>
{
    protected override UiRootType RootType => UiRootType.Any;

    protected override bool HideUnderlyingWindows => true;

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

/// <inheritdoc cref="INoInternetWindow"/>
internal sealed class NoInternetNotice(IWindowBuilder builder, ICurrentWindowsChecker windows, IWindowCloser closer) : INoInternetWindow
{
    public bool IsOpen => windows.IsOpened<NoInternetWindow>();

    public void Open(bool canBeClosed)
    {
        // While the window is open a further call does nothing, so the first canBeClosed stays in
        // force: Open(false) and then Open(true) still leaves it locked.
        if (!IsOpen)
        {
            builder.Open(new NoInternetWindow.Options(canBeClosed));
        }
    }

    public void Close() => closer.CloseWindow<NoInternetWindow>();
}

[Install]
public sealed class ConnectivityWindowsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<INoInternetWindow>().ImplementedBy<NoInternetNotice>().AsSingleton();
}
