/*
 * Gives InternetChecker its platform at launch: the first marked one, or a fixed Available when
 * there is none. Before that its status is Pending and CheckInternet returns false.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Connectivity.Internet;

/// <summary>Chooses who tells whether the internet can be reached.</summary>
public sealed class InternetCheckerLauncher(
    InternetChecker checker, IAttributedInstancesFactory<InternetCheckerPlatformAttribute, IInternetCheckerPlatform> platforms) : ModuleLauncher
{
    public override void Launch() =>
        checker.RegisterCheckerImplementation(platforms.GetInstances().FirstOrDefault() ?? new PredefinedInternetChecker(InternetStatus.Available));
}
