using Brightloom.Vantra.Flow.Intro;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Flow;

/// <summary>Binds what leads the player from one place of the game to another.</summary>
[Install]
internal sealed class FlowInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IBattleStarter>().ImplementedBy<BattleStarter>().AsSingleton();
        services.Add<IScreenFade>().ImplementedBy<ScreenFade>().AsSingleton();
        services.Add<IScenesFlow>().ImplementedBy<ScenesFlow>().AsSingleton();
        services.Add<IIntroEventEmitter>().ImplementedBy<IntroEventEmitter>().AsSingleton();
    }
}
