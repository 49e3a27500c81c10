using System.Numerics;
using Brightloom.Bench.Harness;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Deaths;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Experience;
using Brightloom.Vantra.Battle.Rules.Player;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Statistics;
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

/// <param name="Time">Seconds of the timeline.</param>
public readonly record struct SeenCrowd(float Time, int Count);

/// <summary>How a night went. Times are seconds of play, with the boss fights, unless they say otherwise.</summary>
public sealed record PlayedNight
{
    public required NightOrder Order { get; init; }

    public bool IsWon { get; set; }

    public double Seconds { get; set; }

    /// <summary>How much of the timeline was played, from 0 to 1.</summary>
    public float Progress { get; set; }

    public List<double> LevelUps { get; } = [];

    /// <summary>How many enemies an upright picture showed, once in each second without a boss.</summary>
    public List<SeenCrowd> Crowd { get; } = [];

    /// <summary>How many were alive at once, seen or not.</summary>
    public int MostAlive { get; set; }

    /// <summary>When the timeline stood still for a boss.</summary>
    public List<float> Bosses { get; } = [];

    public List<float> BossFights { get; } = [];

    public int Kills { get; set; }

    public int Gold { get; set; }

    /// <summary>What the hero would have taken home if he had fallen after a minute, after half and after three quarters of the timeline.</summary>
    public List<int> GoldIfLost { get; } = [];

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
        var night = new PlayedNight { Order = order };
        Play(order, Platform.Headless() with { Resources = resources, Folder = folder }, (loop, stage) => new Watcher(night, loop, stage).Watch(), loop => loop.Step());
        return night;
    }

    /// <summary>The same with a machine of one's own.</summary>
    /// <param name="begun">Is told the services of the night when it begins.</param>
    /// <param name="step">Moves the game on by one step.</param>
    public static void Play(NightOrder order, Platform platform, Action<GameLoop, Container> begun, Action<GameLoop> step)
    {
        Directory.CreateDirectory(platform.Folder.PathOf("Simulation"));
        File.WriteAllText(platform.Folder.PathOf("Simulation/simulation.json"), JsonConvert.SerializeObject(new SimulationConfig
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
        var loop = new GameLoop(platform);
        loop.UseThisThread();
        using var services = new SceneContexts(loop.Scenes);
        GameStart.Simulate(loop);
        services.Newest!.Resolve<IProgressionEventsEmitter>().EpisodeStarted += () => begun(loop, services.Newest!);
        while (!loop.App.IsClosing)
        {
            step(loop);
        }

        if (GameStart.HasFailed(loop))
        {
            throw new InvalidOperationException($"{order} couldn't be played.");
        }
    }

    private sealed class Watcher(PlayedNight night, GameLoop loop, Container stage)
    {
        private const int StepsPerSecond = 60;

        private readonly double start = loop.Clock.Now;
        private readonly GameStageDirector director = stage.Resolve<GameStageDirector>();
        private readonly SeenArea picture = stage.Resolve<SeenArea>();
        private readonly Query enemies = stage.Resolve<World>().With<EnemyTag, WorldTransform>().Without<BossTag, BoxTag>().Without<DestroyEntityTag>();
        private readonly Components<WorldTransform> places = stage.Resolve<World>().Of<WorldTransform>();
        private bool isBossFight;
        private int steps;

        /// <summary>Seconds of the timeline; see <see cref="GoldIfLost"/>.</summary>
        private float[] Falls => [60, director.Duration / 2, director.Duration * 0.75f];

        private double Now => loop.Clock.Now - start;

        public void Watch()
        {
            var run = stage.Resolve<IProgressionEventsEmitter>();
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
            bool wasBossFight = isBossFight;
            isBossFight = director.State != TimelineState.Running;
            if (isBossFight && !wasBossFight)
            {
                night.Bosses.Add(director.Time);
            }

            if (night.GoldIfLost.Count < Falls.Length && director.Time >= Falls[night.GoldIfLost.Count])
            {
                night.GoldIfLost.Add(CountGold(isLost: true));
            }

            if (!isBossFight && !director.IsLastBoss && ++steps % StepsPerSecond == 0)
            {
                night.Crowd.Add(new SeenCrowd(director.Time, CountSeen()));
                night.MostAlive = Math.Max(night.MostAlive, enemies.Count());
            }
        }

        private int CountSeen()
        {
            int seen = 0;
            foreach (EntityRow enemy in enemies)
            {
                Vector2 way = Vector2.Abs(places[enemy].Point - picture.Middle);
                seen += way.X < picture.Size.X / 2 && way.Y < picture.Size.Y / 2 ? 1 : 0;
            }

            return seen;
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
            night.Gold = CountGold(isLost: !night.IsWon);
        }

        private int CountGold(bool isLost) => stage.Resolve<IStageRewardsProvider>().GetRewardsInEpisode(isLost)
            .OfType<CurrencyPackReward>()
            .Where(reward => reward.PackSummary.CurrencyType is SoftCurrency)
            .Sum(reward => (int)reward.PackSummary.BaseAmount);
    }
}
