using Brightloom.Engine.Tasks;
using Brightloom.Vantra.App;
using Brightloom.Vantra.App.Commands;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow.Environments;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Trials;
using Brightloom.Vantra.Stage;
using Keystave.Configuration;
using Keystave.Saves;

namespace Brightloom.Vantra.Simulation;

/// <summary>
/// Starts each run of a simulation: the real game without its lobby, in which a script takes the player's place. It never
/// saves anything.
/// </summary>
internal sealed class SimulationStarter(
    SimulationFolder folder,
    IExecutor executor,
    SceneHost scenes,
    FrameClock clock,
    IStageSelector stages,
    IStagesProgressionConfig progression,
    IMultiConfig<IStageCompoundConfig> nights,
    ITrialsConfig trials,
    ICurrentEpisodeProvider episodes,
    IStagesProgressionTracker progress,
    PlayerStartingStats startingStats,
    Waits waits,
    GameLoop loop)
{
    /// <summary>More than any night can take from him.</summary>
    private const float EndlessHp = 1e12f;

    /// <summary>How many times as long as planned a night may last. A very weak hero fights its bosses for a dozen times as long.</summary>
    private const float MostPatience = 50;

    private Task? launch;

    /// <summary>A simulation that can't go on ends, and the program says so.</summary>
    public void Fail(Exception exception)
    {
        Log.Exception(exception, "The simulation can't go on");
        FailedStartScene.ShowBroken(loop, exception.Message);
        loop.App.Close();
    }

    public async Task Run()
    {
        try
        {
            await (launch ??= Launch());
            await Play(folder.Config);
        }
        catch (Exception exception)
        {
            Fail(exception);
        }
    }

    /// <summary>Once, however many runs there are.</summary>
    private Task Launch()
    {
        // Whoever asked for something impossible should know it before anything is played.
        Log.Info($"{folder.Config} from run {folder.GetRunNumber()} up to run {folder.LevelsToPlay}");
        CountTicks().Forget();
        return executor
            .Execute<LoadLocalizationCommand>()
            .AndThen<AssignSimulationRemoteFetcherCommand>()
            .AndThen<ApplyLocalOnlyConfigsCommand>()
            .AndThen<StartFetchingConfigsCommand>()
            .AndThen<ApplyFetchedConfigsCommand>()
            .AndThen<CheckEpisodesCommand>()
            .AndThen<LoadSaveCommand>()
            .AndThen<InitializeNewSaveablesCommand>()
            .AndThen<StartSaveablesCommand>()
            .WhenDone();
    }

    private async Task CountTicks()
    {
        while (true)
        {
            await waits.Seconds(30);
            folder.RaiseWorkingTicks();
        }
    }

    private async Task Play(SimulationConfig config)
    {
        string night = config.LevelVariant == "" ? config.LevelName : $"{config.LevelName}_{config.LevelVariant}";
        Dictionary<string, IStageCompoundConfig> known = nights.GetAllWithKeys().ToDictionary(entry => StageMultiConfigExtensions.LevelPrefix + entry.Key, entry => entry.Value);
        if (!known.TryGetValue(night, out IStageCompoundConfig? tables))
        {
            throw new KeystaveException($"There is no night \"{night}\", only: {string.Join(", ", known.Keys)}.");
        }

        if (config.TrialDifficulty is { } trial && trials.EffectIds(config.LevelName, trial).Count == 0)
        {
            throw new KeystaveException($"{night} has no trial {trial}.");
        }

        // Skills, rewards and what bosses leave are as they are for a player who has come so far.
        int number = Math.Max(1, progression.GetStageNumber(config.LevelName));
        while (episodes.LastOpenedEpisode.Number < number)
        {
            progress.Track(BattleResult.Victory(0, 0, []));
        }

        BattleMode mode = config.TrialDifficulty is { } difficulty ? new TrialsBattleMode(difficulty) : BattleMode.Default;
        stages.Select(new StageData(config.LevelName, mode, number, config.LevelVariant));
        startingStats.Hp = config.MoveBehaviourType == SimulationMoveBehaviourType.Dodging ? config.StartHp : EndlessHp;
        startingStats.Def = config.StartDef;
        startingStats.Attack = config.StartAttack;
        clock.Scale = 1;
        Scene level = scenes.Load(config.LevelName);
        scenes.Unload(scenes.Find(SimulationStarterView.SceneName)!).Forget();
        await level.Get<StageSetup>()!.Start();
        clock.Scale = config.TimeScale;
        GiveUp(level, after: MostPatience * tables.StageConfig.Values.Max(wave => wave.End)).Forget();
    }

    /// <summary>With a boss whom this hero can't beat, a night would go on forever.</summary>
    private async Task GiveUp(Scene level, float after)
    {
        await Task.WhenAny(level.Unloaded, waits.Seconds(after));
        if (!level.Unloaded.IsCompleted)
        {
            Fail(new KeystaveException($"{level.Name} isn't over after {after / 60:0} minutes."));
        }
    }
}

/// <summary>The scene between two runs.</summary>
internal sealed class SimulationStarterView : Component
{
    public const string SceneName = "Simulation";

    [Inject]
    private SimulationStarter Starter { get; set; } = null!;

    public static void Build(Scene scene)
    {
        scene.Add(new SimulationStageEnvironmentSetter());
        scene.Add(new SimulationStarterView());
    }

    protected override void OnStart() => Starter.Run().Forget();
}
