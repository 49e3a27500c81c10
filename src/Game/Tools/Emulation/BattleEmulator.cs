using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Stats;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Progression;
using Keystave;
using Keystave.Scenes;

namespace Brightloom.Vantra.Tools.Emulation;

/// <summary>Lets a developer say how a night ends instead of playing it. All that follows is as after a real one.</summary>
internal interface IBattleEmulator
{
    bool IsEnabled { get; }

    /// <summary>From the lobby, in the place of a battle that is paid.</summary>
    Task Emulate();
}

/// <inheritdoc cref="IBattleEmulator"/>
internal sealed class BattleEmulator(IFeatureSet features, IWindowBuilder windows, SceneHost scenes, Waits waits) : IBattleEmulator
{
    private const double SecondsToSettle = 0.25;

    public bool IsEnabled => features.GetFeature<EmulateBattleFeature>() is { IsSuspended: false };

    public async Task Emulate()
    {
        windows.Open<BlockInteractionWindow>();
        scenes.Load(SceneNames.BattleEmulation);
        await scenes.Unload(scenes.Find(SceneNames.Lobby)!);
        await waits.Seconds(SecondsToSettle);
        windows.Open<EmulateBattleWindow>();
    }
}

/// <summary>Developers switch it on in their table.</summary>
[AppFeature]
public sealed class EmulateBattleFeature : AppFeature
{
    public override string Id => "feature.emulate.battle";

    public override bool SupportsSuspension => true;

    public override bool IsActiveByDefault => false;
}

[Install]
internal sealed class BattleEmulationInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IBattleEmulator>().ImplementedBy<BattleEmulator>().AsSingleton();
}

/// <summary>The scene without a battle, but with all that a night pays for a hero who has gathered nothing.</summary>
[Install]
internal sealed class BattleEmulationScene : SceneContextInstaller
{
    public override string SceneName => SceneNames.BattleEmulation;

    public static void Build(Scene scene, GameLoop loop)
    {
        scene.Add(new SceneInstaller(SceneNames.BattleEmulation));
        scene.Add(Theme.Windows(loop.Ui));
        scene.Attach(new Canvas(loop.Ui) { Content = [new Backdrop()] });
    }

    public override void Install(IServicesRegistry services)
    {
        services.Add<StatModifiers>().ImplementedBy<StatModifiers>().AsSingleton();
        services.Add<PlayerGold>().ImplementedBy<PlayerGold>().AsSingleton();
        services.Add<PlayerDraft>().ImplementedBy<PlayerDraft>().AsSingleton();
        services.Add<PlayerRandomEquip>().ImplementedBy<PlayerRandomEquip>().AsSingleton();
        services.Add<IStageRewardsProvider>().ImplementedBy<StageRewardsProvider>().AsSingleton();
    }
}
