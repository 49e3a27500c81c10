using Brightloom.Framework.Connectivity.Internet;

namespace Brightloom.Vantra;

/// <summary>Tells that the internet is missing. Open it through <see cref="INoInternetWindow"/>.</summary>
internal sealed class NoInternetWindow : Window
{
    protected override UiRootType RootType => UiRootType.Any;

    protected override bool HideUnderlyingWindows => true;

    protected override Element Build() => new WindowPanel(Localize.Key("info.noInternet.header"), Close)
    {
        Content =
        [
            new Icon("Icons/WifiOff", 160),
            new Label(Localize.Key("info.noInternet.body"), TextRoles.Name) { Width = Length.Fill, Wraps = true },
        ],
    };

    protected override void OnBackgroundClick() => Close();
}

/// <inheritdoc cref="INoInternetWindow"/>
internal sealed class NoInternetNotice(IWindowBuilder builder, ICurrentWindowsChecker windows) : INoInternetWindow
{
    public void Open()
    {
        if (!windows.IsOpened<NoInternetWindow>())
        {
            builder.Open<NoInternetWindow>();
        }
    }
}

[Install]
public sealed class ConnectivityWindowsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<INoInternetWindow>().ImplementedBy<NoInternetNotice>().AsSingleton();
}
