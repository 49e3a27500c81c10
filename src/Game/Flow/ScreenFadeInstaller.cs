/*
 * Registers the screen fade as a singleton, so those who show and hide it share one cover.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Vantra.Flow;

[Install]
internal sealed class ScreenFadeInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IScreenFade>().ImplementedBy<ScreenFade>().AsSingleton();
}
