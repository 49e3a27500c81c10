/*
 * Registers one WindowStack singleton behind six window interfaces, so a window opened through the
 * builder is the same one that the others find, close or report.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.UI;

/// <summary>Binds the windows.</summary>
[Install]
public sealed class UiInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add(
            typeof(IWindowBuilder), typeof(IWindowEventsEmitter), typeof(ICurrentWindowsChecker), typeof(IOpenWindowGetter),
            typeof(IOpenWindowsGetter), typeof(IWindowCloser)).ImplementedBy<WindowStack>().AsSingleton();
}
