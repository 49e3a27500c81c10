using Brightloom.Bench.Harness;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Deaths;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Experience;
using Brightloom.Vantra.Battle.Rules.Statistics;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Simulation;
using Keystave.Injection;
using Keystave.Scenes;
using Newtonsoft.Json;

namespace Brightloom.Bench.Nights;

/// <summary>A night that is to be played.</summary>
/// <param name="Name">As its tables are called: "workshop".</param>
/// <param name="Trial">Its difficulty, from 0; null for the night as it is.</param>
public sealed record NightOrder(string Name, int Attack, int Health, int Seed, int? Trial = null);

/// <summary>How a night went. Times are seconds of play, with the boss fights, unless they say otherwise.</summary>
public sealed record PlayedNight
{
    public required NightOrder Order { get; init; }

    public bool IsWon { get; set; }

    public double Seconds { get; set; }

    /// <summary>How much of the timeline was played, from 0 to 1.</summary>
    public float Progress { get; set; }

    public List<double> LevelUps { get; } = [];

    /// <summary>How many enemies were there, once in each second, but for the first 15 of each act and the boss fights.</summary>
    public List<int> Crowd { get; } = [];

    public List<float> BossFights { get; } = [];

    public int Kills { get; set; }

    public int Gold { get; set; }

    public List<string> Skills { get; } = [];

    public static void PlayShare(NightOrder[] orders, int share, int of)
    {
        var resources = new ResourceFiles(ResourceFiles.FindFolder());
        UserFolder folder = UserFolder.Temporary();
        AllCores.DoShare(orders.Length, share, of, index => Play(orders[index], resources, folder));
    }

    /// <summary>Which of them were won.</summary>
    public static bool[] Wins(PlayedNight[] nights) => [.. nights.Select(night => night.IsWon)];

    /// <summary>Plays it in the real game, from its start chain to its end.</summary>
    public static PlayedNight Play(NightOrder order, ResourceFiles resources, UserFolder folder)
    {
        Directory.CreateDirectory(folder.PathOf("Simulation"));
        File.WriteAllText(folder.PathOf("Simulation/simulation.json"), JsonConvert.SerializeObject(new SimulationConfig
        {
            LevelName = "episode." + order.Name,
            StartAttack = order.Attack,
            StartHp = order.Health,
            TrialDifficulty = order.Trial,
            TimeScale = 1,
            ExpToCollect = 1,
            SkillSelectionSeed = order.Seed,
            MoveBehaviourType = SimulationMoveBehaviourType.Dodging,
        }));
        var loop = new GameLoop(Platform.Headless() with { Resources = resources, Folder = folder });
        loop.UseThisThread();
        using var services = new SceneContexts(loop.Scenes);
        GameStart.Simulate(loop);
        var night = new PlayedNight { Order = order };
        var run = services.Newest!.Resolve<IProgressionEventsEmitter>();
        run.EpisodeStarted += () => new Watcher(night, loop, services.Newest!).Watch(run);
        while (!loop.App.IsClosing)
        {
            loop.Step();
        }

        return GameStart.HasFailed(loop) ? throw new InvalidOperationException($"{order} couldn't be played.") : night;
    }

    private sealed class Watcher(PlayedNight night, GameLoop loop, Container stage)
    {
        private const int StepsPerSecond = 60;
        private const float SecondsToFillUp = 15;

        private readonly double start = loop.Clock.Now;
        private readonly GameStageDirector director = stage.Resolve<GameStageDirector>();
        private readonly Query enemies = stage.Resolve<World>().With<EnemyTag>().Without<BossTag, BoxTag>().Without<DestroyEntityTag>();
        private float actStart;
        private int steps;

        private double Now => loop.Clock.Now - start;

        public void Watch(IProgressionEventsEmitter run)
        {
            stage.Resolve<StageExperience>().LevelChanged += _ => night.LevelUps.Add(Now);
            loop.Simulating += Count;
            run.EpisodeEnded += reason =>
            {
                loop.Simulating -= Count;
                Finish(reason);
            };
        }

        private void Count(FrameClock clock)
        {
            if (director.State != TimelineState.Running)
            {
                actStart = director.Time;
            }
            else if (++steps % StepsPerSecond == 0 && director.Time > actStart + SecondsToFillUp && !director.IsLastBoss)
            {
                night.Crowd.Add(enemies.Count());
            }
        }

        private void Finish(StageEndReason reason)
        {
            EpisodeStatistics statistics = stage.Resolve<IEpisodeStatisticsProvider>().Get()!;
            night.IsWon = reason == StageEndReason.Win;
            night.Seconds = Now;
            night.Progress = Math.Min(1, director.Time / director.Duration);
            night.Kills = statistics.KilledCreeps;
            night.BossFights.AddRange(statistics.BossPhaseDurations);
            night.Skills.AddRange(stage.Resolve<StageSkillLevelsTimeline>().GetAllActivatedSkills(float.MaxValue).Select(skill => skill.Id));
            night.Gold = stage.Resolve<IStageRewardsProvider>().GetRewardsInEpisode(isLost: !night.IsWon)
                .OfType<CurrencyPackReward>()
                .Where(reward => reward.PackSummary.CurrencyType is SoftCurrency)
                .Sum(reward => (int)reward.PackSummary.BaseAmount);
        }
    }
}
