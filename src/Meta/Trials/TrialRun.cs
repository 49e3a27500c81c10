using Brightloom.Vantra.Battle.Effects;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Rules.Wheels;
using Brightloom.Vantra.Meta.Lobby;
using Keystave.Scenes;

namespace Brightloom.Vantra.Meta.Trials;

/// <summary>A won night with something in the way. It pays when it is passed, and nothing else.</summary>
/// <param name="difficulty">From 0.</param>
public sealed class TrialsBattleMode(int difficulty) : BattleMode
{
    public int CurrentStageDifficulty { get; } = difficulty;

    public override bool HasGold => false;

    /// <summary>What a trial counts as where all episodes are counted: 3002 is the second one of episode 3.</summary>
    public static int NumberOf(int episode, int difficulty) => (episode * 1000) + difficulty + 1;

    /// <param name="number">As <see cref="NumberOf"/> gives it.</param>
    public static int DifficultyOf(int number) => (number % 1000) - 1;
}

/// <summary>The rules of trials. Whatever they change outside of the run is changed back at its end.</summary>
internal sealed class TrialsBattleProcessor(
    ITrialsConfig trials,
    IEffectsConfig effects,
    EffectRegistry run,
    RuntimeSkillSelectorConfig offers,
    IStageSelector stages,
    IRevival revival,
    IRevivalConfig revivalConfig,
    ILobbyTabsSwitcher tabs)
    : TypedBattleModeProcessor<TrialsBattleMode>, IWheelOfFortuneModeProcessor, IAllowedDropProcessor
{
    private static readonly SkillType[] Boosters = [SkillTypes.HealBooster];

    public bool CanProcess() => CanProcess(stages.Stage!.Mode);

    public bool IsAllowed(IDrop drop) => drop is not IBossDrop;

    public int GetGold(SpinVariant spinVariant) => 0;

    public IReadOnlyList<SkillType> GetBoosters() => Boosters;

    protected override void ProcessInternal(StageData stage, TrialsBattleMode mode)
    {
        foreach (string effect in trials.EffectIds(stage.Id, mode.CurrentStageDifficulty))
        {
            run.Register(effects.Get(effect));
        }

        run.Register(new RemoveGoldDrop());
        offers.Boosters = Boosters;
        offers.HasGold = mode.HasGold;
        revival.SetAdditionalAttempts(revivalConfig.RevivalMaxAmountTrials - revivalConfig.RevivalMaxAmount);
    }

    protected override void ProcessExitInternal(StageData stage, TrialsBattleMode mode)
    {
        revival.SetAdditionalAttempts(0);
        tabs.SetReturningTab(LobbyTabType.Trials);

        // What the player does in the lobby doesn't belong to the trial any more.
        stages.Select(stage with { Mode = BattleMode.Default });
    }
}

/// <summary>Who comes along with the bosses of the trial that is played.</summary>
internal sealed class AdditionalBossProvider(ITrialsBossesConfig bosses, IStageSelector stages) : IAdditionalBossProvider
{
    public IReadOnlyList<SecondBossParameters> GetBossParameters() => bosses.GetBossParameters(stages.Stage!.Id);
}

internal sealed class TrialsCurrentEpisodeNumberForModeProcessor : ICurrentEpisodeNumberForModeProcessor
{
    public bool CanProcess(BattleMode mode) => mode is TrialsBattleMode;

    public int Process(StageData stage) => TrialsBattleMode.NumberOf(stage.Number, ((TrialsBattleMode)stage.Mode).CurrentStageDifficulty);
}

[Install]
internal sealed class TrialsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IAdditionalBossProvider>().ImplementedBy<AdditionalBossProvider>().AsSingleton();
        services.Add<IRewardsPresenter>().ImplementedBy<TrialsChestRewardsPresenter>().AsSingleton();
        services.Add<ICurrentEpisodeNumberForModeProcessor>().ImplementedBy<TrialsCurrentEpisodeNumberForModeProcessor>().AsSingleton();
    }
}

/// <summary>Binds the rules of trials; in other runs nobody asks them.</summary>
[Install]
internal sealed class TrialsStageInstaller : SceneContextInstaller
{
    public override string SceneName => "Stage";

    public override void Install(IServicesRegistry services) => services
        .Add<IBattleModeProcessor, IWheelOfFortuneModeProcessor, IAllowedDropProcessor>()
        .ImplementedBy<TrialsBattleProcessor>()
        .AsSingleton();
}
