using Brightloom.Engine.Drawing;
using Brightloom.Engine.Input;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Sound;
using Brightloom.Framework.Sound.Mixing;
using Brightloom.Framework.Vibration;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Player;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Rules.Waves;
using Brightloom.Vantra.Battle.Rules.Wheels;
using Brightloom.Vantra.Battle.Show.Controls;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Simulation;
using Brightloom.Vantra.Style.Audio;
using Keystave;
using Keystave.Configuration;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>A battle outside the game, for screens, tests and measurements.</summary>
public static class SampleBattle
{
    /// <summary>Starts a battle with the services it has in the game.</summary>
    public static Container Start(GameLoop loop, BattleSettings settings)
    {
        var application = new Container("sample application");
        var services = new ContainerService(application);
        services.Add<GameLoop>().ImplementedByInstance(loop);
        services.Add<Preferences>().ImplementedByInstance(loop.Preferences);
        services.Add<PlayerInput>().ImplementedByInstance(loop.Input);
        services.Add<Screen>().ImplementedByInstance(loop.Screen);
        services.Add<UiHost>().ImplementedByInstance(loop.Ui);
        services.Add<IPictures>().ImplementedByInstance(loop.Platform.Pictures);
        services.Add<ResourceFiles>().ImplementedByInstance(loop.Platform.Resources);
        services.Add<ISoundsConfig>().ImplementedByInstance(new SoundsConfig());
        services.Add<SoundTable>().ImplementedBy<SoundTable>().AsSingleton();
        services.Add<IFeatureSet>().ImplementedByInstance(new NoFeatures());
        new SoundInstaller().Install(services);
        new VibrationInstaller().Install(services);
        services.Add<ISkillBlocker>().ImplementedBy<SimulationSkillsBlocker>().AsSingleton();
        services.Add<ISkillsSelectorHandler>().ImplementedBy<FirstCard>().AsSingleton();
        services.Add<IWheelHandler>().ImplementedBy<UnseenWheel>().AsSingleton();
        services.Add<IStageSelector>().ImplementedBy<StagesRegistry>().AsSingleton();
        services.Add<IStageFlow>().ImplementedBy<SampleFlow>().AsSingleton();
        new BattleModule().Install(services);
        AddTables(services, loop);
        services.PrepareServices();
        application.Resolve<ISoundServiceRegistry>().RegisterService(application.Create<DeviceSoundService>());

        var battle = new Container("sample battle", application);
        var battleServices = new ContainerService(battle);
        battleServices.Add<BattleSettings>().ImplementedByInstance(settings);
        Start(battle, battleServices, loop);
        return battle;
    }

    /// <summary>All that a fight is configured by, as it ships.</summary>
    internal static void AddTables(IServicesRegistry services, GameLoop loop) =>
        new LocalConfigLoader(loop.Platform.Resources).Bind(services, typeof(BattleRun).Assembly, typeof(SkillType).Assembly);

    /// <summary>Where the application has its services.</summary>
    /// <param name="services">Of this battle alone, and not prepared yet.</param>
    internal static void Start(Container battle, ContainerService services, GameLoop loop)
    {
        new BattleInstaller(loop.Screen).Install(services);
        services.Add<ISteeringSource>().ImplementedBy<PlayerSteering>().AsSingleton();
        services.Add<IBossLoot>().ImplementedBy<UsualBossLoot>().AsSingleton();
        services.Add<ISupplyGoldProvider>().ImplementedBy<SampleSupplies>().AsSingleton();
        services.PrepareServices();
        battle.Resolve<ISummonOverridesRegistry>().Register(battle.Resolve<IMultiConfig<IStageCompoundConfig>>().GetById("workshop")!.SummonConfig.ProvideOverrides());
        battle.Resolve<BattleRun>().Start();
    }
}

/// <summary>Outside the game nothing is switched off.</summary>
internal sealed class NoFeatures : IFeatureSet
{
    public IReadOnlyList<AppFeature> AllFeatures => [];

    public AppFeature? GetFeatureById(string id) => null;

    public T? GetFeature<T>()
        where T : class => null;
}

/// <summary>Chooses as a player in a hurry: an evolution if there is one, or else the first card.</summary>
internal sealed class FirstCard : ISkillsSelectorHandler
{
    public Task<Skill?> SelectSkill(IReadOnlyList<Skill> offer, IReadOnlyList<Skill> alternative) =>
        Task.FromResult<Skill?>(offer.MaxBy(skill => skill.Type.IsEvolution));
}

/// <summary>Gives the hero what he wins at once.</summary>
internal sealed class UnseenWheel : IWheelHandler
{
    public Task Show(Wheel wheel, Selection selection) => Task.CompletedTask;
}

/// <summary>As in the second night.</summary>
internal sealed class SampleSupplies : ISupplyGoldProvider
{
    public int GetGoldAmountFor(string id) => id switch
    {
        "GoldSupplies" => 40,
        "GoldPouchSupplies" => 80,
        _ => 200,
    };
}

/// <summary>A sample battle has no run around it that could end; it only remembers that it should.</summary>
public sealed class SampleFlow : IStageFlow
{
    public bool IsWon { get; private set; }

    public void AbortLevel()
    {
    }

    public void CompleteStage() => IsWon = true;

    public void TakeBackVictory() => IsWon = false;
}
