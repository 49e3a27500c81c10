using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Arena;
using Brightloom.Vantra.Battle.Rules.Bosses;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Experience;
using Brightloom.Vantra.Battle.Rules.GradeSkills;
using Brightloom.Vantra.Battle.Rules.Player;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Stage;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>
/// A whole night without a window, for tests and measurements: a hero who can't fall runs in circles and learns at
/// least as fast as a player.
/// </summary>
public sealed class SampleNight : IDisposable
{
    private const int StepsPerLevel = 23 * 60;
    private static readonly Vector2 Press = new(500, 1000);

    private readonly GameLoop loop = new(Platform.Headless());
    private readonly Container services;
    private readonly GameStageDirector director;
    private readonly SampleFlow flow;
    private readonly StageExperience experience;
    private readonly Query enemies;
    private readonly BossInfoProvider bosses;
    private float angle;
    private int steps;

    /// <param name="episode">As its tables are called: "workshop".</param>
    /// <param name="weapon">With which he begins; the throwing needle if it isn't said.</param>
    /// <param name="gradeSkills">What his equipment does for him. Without it he can't fall; with it he gets up each time.</param>
    /// <param name="attack">His attack.</param>
    /// <param name="prepare">Is called before the waves are made.</param>
    public SampleNight(
        string episode,
        SkillType? weapon = null,
        IEnumerable<GradeSkill>? gradeSkills = null,
        uint seed = 1,
        int attack = Heroes.Attack,
        Action<Container>? prepare = null)
    {
        loop.UseThisThread();
        services = SampleBattle.Start(loop, new BattleSettings(seed, IsShown: false));
        World = services.Resolve<World>();
        director = services.Resolve<GameStageDirector>();
        bosses = services.Resolve<BossInfoProvider>();
        flow = (SampleFlow)services.Resolve<IStageFlow>();
        experience = services.Resolve<StageExperience>();
        enemies = World.With<EnemyTag, LocalTransform>();
        var battle = services.Resolve<BattleRun>();
        loop.Simulating += clock => battle.Update(clock.Delta);
        World.Create(StageEntity.Create(StageBoundariesData.Unrestricted));
        Entity hero = World.Create(Heroes.Create(loop.Platform.Pictures, new PlayerStartingStats { Attack = attack }));
        services.Resolve<SkillsActivator>().Activate(new Skill(weapon ?? SkillTypes.Dart, 1));
        if (gradeSkills is null)
        {
            World.Add(hero, new HitPoints(float.MaxValue));
        }
        else
        {
            Equip(hero, gradeSkills);
        }

        loop.Input.PointerDown(Press);
        var stage = new StageData(StageMultiConfigExtensions.LevelPrefix + episode, BattleMode.Default, 1);
        services.Resolve<IStageSelector>().Select(stage);
        prepare?.Invoke(services);
        director.Start(stage);
    }

    public World World { get; }

    /// <summary>How often the hero had to get up again.</summary>
    public int Falls { get; private set; }

    public bool IsWon => flow.IsWon;

    /// <summary>Seconds of the timeline.</summary>
    public float Time => director.Time;

    public int Alive => enemies.Count();

    public T Get<T>() => services.Resolve<T>();

    public void Step()
    {
        // In wide circles through the crowd, and close around a boss.
        (float sin, float cos) = MathF.SinCos(angle += bosses.IsFighting ? 0.03f : 0.01f);
        loop.Input.PointerMove(Press + (new Vector2(cos, sin) * 100));
        if (++steps % StepsPerLevel == 0 && experience.Level <= steps / StepsPerLevel)
        {
            experience.Add(experience.MaxValue);
        }

        loop.Step();
    }

    public void Dispose() => services.Dispose();

    private void Equip(Entity hero, IEnumerable<GradeSkill> gradeSkills)
    {
        foreach (GradeSkill skill in gradeSkills)
        {
            World.Add(World.Create(), new GradeSkillState(skill));
        }

        // One more whenever the last is spent: what his equipment gives him is not the last of very many.
        Items<AdditionalLife> lives = World.Of<Items<AdditionalLife>>()[hero];
        GetUpAgain();
        World.Systems.Get<RevivePlayerSystem>().Revived += _ =>
        {
            Falls++;
            if (lives.Count == 0)
            {
                GetUpAgain();
            }
        };

        void GetUpAgain() => lives.Add(new AdditionalLife { Id = "", HpToRestore = 1, ImmunityAfterRevive = 1 });
    }
}
