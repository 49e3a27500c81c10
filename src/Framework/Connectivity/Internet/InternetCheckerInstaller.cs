/*
 * Registers the internet checker and the blocker as singletons and names the launcher that gives
 * the checker its platform.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Connectivity.Internet;

[Install]
public sealed class InternetCheckerInstaller : ModuleInstaller<InternetCheckerLauncher>
{
    public override void Install(IServicesRegistry services)
    {
        // The class itself is registered too, since the launcher needs
        // RegisterCheckerImplementation, which the interface lacks.
        services.Add<IInternetChecker, InternetChecker>().ImplementedBy<InternetChecker>().AsSingleton();
        services.Add<IPlayingWithoutInternetBlocker>().ImplementedBy<PlayingWithoutInternetBlocker>().AsSingleton();
    }
}
