/*
 * Ties the interfaces of the launch, the stages and the lobby to their classes, each as a
 * singleton, so that whoever injects one shares its state.
 */
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Stage;
using Keystave.Configuration;
using Keystave.Saves;

namespace Brightloom.Vantra.App;

/// <summary>Binds what starts the game and what it is made of.</summary>
[Install]
internal sealed class AppInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IStagesRegistry, IStageSelector, IStageProvider>().ImplementedBy<StagesRegistry>().AsSingleton();
        services.Add<IInitializable>().ImplementedBy<LevelScenes>().AsSingleton();
        services.Add<IAppStarter>().ImplementedBy<AppStarter>().AsSingleton();
        // Bound under its own class and shared: AppStarter counts the steps on it, and LaunchGuard
        // reads the same counts and failure. With separate instances the meter would stay at zero.
        services.Add<LaunchProgress>().ImplementedBy<LaunchProgress>().AsSingleton();
        services.Add<ILobbyFlow>().ImplementedBy<LobbyFlow>().AsSingleton();
        services.Add<ISaveCameFromNewerVersionProcessor>().ImplementedBy<SaveCameFromNewerBuildNotifier>().AsSingleton();
        services.Add<IABTestsReporter>().ImplementedBy<AnalyticsAbTestsReporter>().AsSingleton();
    }
}
