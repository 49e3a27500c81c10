using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.UI;

/// <summary>Binds the windows.</summary>
[Install]
public sealed class UiInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IWindowBuilder, IOpenWindows>().ImplementedBy<WindowStack>().AsSingleton();
}
