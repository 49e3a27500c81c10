/*
 * Binds one singleton to all four services, so that forcing it off, or a time that has just been
 * validated, changes what every other caller sees.
 */
using Brightloom.Framework.Time;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Connectivity;

[Install]
public sealed class ConnectivityInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add(typeof(IConnectivityChecker), typeof(IConnectivityAwaiter), typeof(IConnectivityDebug), typeof(ITimeValidationStatusListener))
            .ImplementedBy<ConnectivityChecker>().AsSingleton();
}
