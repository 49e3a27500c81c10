/*
 * Registers RevivalUnlockedProvider as a singleton, so users of IRevivalUnlockedProvider share one
 * instance.
 */
namespace Brightloom.Vantra.Meta.Revival;

[Install]
internal sealed class RevivalInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IRevivalUnlockedProvider>().ImplementedBy<RevivalUnlockedProvider>().AsSingleton();
}
