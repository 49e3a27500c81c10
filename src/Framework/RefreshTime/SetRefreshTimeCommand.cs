using Brightloom.Engine.Tasks;
using Brightloom.Framework.Connectivity;
using Keystave.Commands;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.RefreshTime;

/// <summary>Lets the launch go on; the daily refresh starts as soon as the time is known to be right.</summary>
public sealed class SetRefreshTimeCommand : ExecutableCommand
{
    [Inject]
    private IRefreshTime RefreshTime { get; set; } = null!;

    [Inject]
    private IConnectivityAwaiter ConnectivityAwaiter { get; set; } = null!;

    protected override void ExecuteInternal() => InitializeWhenConnected().Forget();

    private async Task InitializeWhenConnected()
    {
        await ConnectivityAwaiter.WaitTillConnected();
        RefreshTime.Initialize();
    }
}

[Install]
public sealed class RefreshTimeInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IRefreshTime, IRefreshTimeScheduler>().ImplementedBy<RefreshTime>().AsSingleton();
}
