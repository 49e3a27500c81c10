/*
 * Registers the tutorial services as singletons, several of them under two interfaces at once so
 * that one class serves both.
 */
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Tutorial.FirstNight;
using Brightloom.Vantra.Tutorial.Lobby;

namespace Brightloom.Vantra.Tutorial;

[Install]
internal sealed class TutorialInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        // Registered as its own class because the launch and lobby commands take DueTutorials
        // itself in their constructors.
        services.Add<DueTutorials>().ImplementedBy<DueTutorials>().AsSingleton();
        services.Add<ITutorialStageProcessor, IStagePreProcessor>().ImplementedBy<TutorialStageListener>().AsSingleton();
        services.Add<ITutorialBackToLobbyListener, IBackToLobbyListener>().ImplementedBy<TutorialBackToLobbyListener>().AsSingleton();
        services.Add<ITutorialPauseListener, IGamePauseListener>().ImplementedBy<TutorialPauseListener>().AsSingleton();
        // Both ends of a stage go to one class; separate registrations could give each role its
        // own instance.
        services.Add<IStageStartedListener, IStageEndPostProcessor>().ImplementedBy<EpisodeTutorialStarter>().AsSingleton();
        services.Add<IAdditionalEpisodeProvider>().ImplementedBy<TutorialAdditionalEpisodeProvider>().AsSingleton();
    }
}
