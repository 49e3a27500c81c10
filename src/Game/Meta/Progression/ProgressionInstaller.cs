/*
 * Binds the progression services as singletons, so their users share one episode provider and one
 * battle starter.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Vantra.Meta.Progression;

[Install]
internal sealed class ProgressionInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<ICurrentEpisodeProvider>().ImplementedBy<FirstEpisode>().AsSingleton();
        services.Add<IBattleStarter>().ImplementedBy<BattleStarter>().AsSingleton();
    }
}
