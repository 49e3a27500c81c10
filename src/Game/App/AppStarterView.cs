namespace Brightloom.Vantra.App;

/// <summary>In the loading scene: begins the launch as soon as the scene is shown.</summary>
internal sealed class AppStarterView : Component
{
    [Inject]
    private IAppStarter AppStarter { get; set; } = null!;

    protected override void OnStart() => AppStarter.Start();
}
