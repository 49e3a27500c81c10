/*
 * Lets every boss of the book fight a hero who cannot die, and measures how long each attack warns
 * before it can hurt. The fight test steps until each attack has been seen, clearing the field
 * during every rest so that leftovers aren't taken for the next attack. IsDangerous decides when
 * the warning is over, and it shares the query in Others with ClearAway. A second test compares
 * each stage config with the full set of attacks of its boss.
 */
using Brightloom.Engine.Physics;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Battle.Content.Bosses;
using Keystave.Configuration;
using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Tests.Rules.Bosses;

/// <summary>What holds for each boss of the book, whatever he does.</summary>
public class EveryBossTests
{
    private static readonly Vector2 Press = new(500, 1000);

    public static TheoryData<string> Names => [.. BossBook.All.Select(boss => boss.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_boss_announces_each_of_his_attacks_and_never_stands_still_for_long(string name)
    {
        using var battle = new TestBattle();
        battle.World.Create(StageEntity.Create(StageBoundariesData.Unrestricted));
        // The hero has to outlive up to 90 seconds without dodging.
        battle.Of<HitPoints>(battle.Hero) = new HitPoints(float.MaxValue);
        battle.Loop.Input.PointerDown(Press);
        SampleBoss.Send(battle.Get<Container>(), name);
        while (battle.World.Of<BossTag>().Count == 0)
        {
            battle.Steps(1);
        }

        // Warned steps of each attack before anything could hurt.
        var warnings = new Dictionary<BossStateDescription, int>();
        Entity boss = battle.World.Of<BossTag>().Only();
        BossStateDescription[] attacks = battle.Of<BossStates>(boss).Actions;
        int resting = 0, warned = 0;
        // Ends when all attacks are recorded and the boss rests again, or after 90 seconds, in
        // which case the comparison of ids below fails for the missing ones.
        for (int step = 0; step < 90 * 60 && (warnings.Count < attacks.Length || resting == 0); step++)
        {
            (float sin, float cos) = MathF.SinCos(step / 100f);
            // Circling the pointer round the point of the press keeps the hero walking and
            // turning, one full turn in about 628 steps.
            battle.Loop.Input.PointerMove(Press + (new Vector2(cos, sin) * 100));
            battle.Steps(1);
            bool isResting = battle.World.Of<BossIdleState>().Has(boss);
            resting = isResting ? resting + 1 : 0;
            // The longest rest allowed is 3.1 seconds, or 186 steps in a row.
            Assert.InRange(resting, 0, 3.1 * 60);
            if (isResting)
            {
                warned = 0;
                ClearAway(battle);
                continue;
            }

            warned++;
            // Only the first time of each attack is measured. An attack that never becomes
            // dangerous is never recorded and so fails the test, too.
            if (battle.Of<BossStates>(boss).Previous is { } attack && !warnings.ContainsKey(attack) && IsDangerous(battle, boss))
            {
                warnings.Add(attack, warned);
            }
        }

        Assert.Equal(attacks.Select(attack => attack.Id).Order(), warnings.Keys.Select(attack => attack.Id).Order());
        // The dangerous step is counted as well, so 46 means 45 harmless steps, or 0.75 seconds,
        // since the rest ended.
        Assert.All(warnings, warning => Assert.True(warning.Value >= 46, $"{warning.Key.Id} comes after {warning.Value} steps"));
    }

    /// <summary>At first one attack, and never one that he doesn't have.</summary>
    [Fact]
    public void Every_stage_leaves_its_bosses_something_to_do()
    {
        using var battle = new TestBattle(hasHero: false);
        var configs = new LocalConfigLoader(new ResourceFiles(ResourceFiles.FindFolder()));
        Assert.All(configs.LoadAll<IBossParametersConfig>().GetAllWithKeys(), file =>
        {
            // A key joins boss and stage with an underscore: the first part names the boss, the
            // second the episode.
            string[] key = file.Key.Split('_');
            battle.Get<IStageSelector>().Select(new StageData("episode.none", BattleMode.Default, 1));
            // Create builds new templates after each selection, so that they reflect the stage
            // just chosen. The first stage serves as the measure with all attacks.
            Assert.True(battle.Create<BossTemplates>().Find("boss_" + key[0])!.TryGet(out BossStates all));
            battle.Get<IStageSelector>().Select(new StageData("episode." + key[1], BattleMode.Default, 1));
            Assert.True(battle.Create<BossTemplates>().Find("boss_" + key[0])!.TryGet(out BossStates here));
            Assert.NotEmpty(here.Actions);
            // With five attacks and two on the black list, three have to be left. A listed id that
            // the boss lacks removes nothing and makes the counts differ.
            Assert.Equal(all.Actions.Length - file.Value.BlackList.Count, here.Actions.Length);
        });
    }

    /// <summary>
    /// A boss is dangerous himself while he is pushed along or in the air. Before take-off Flown is
    /// 0, so the pause before a jump still counts as warning.
    /// </summary>
    private static bool IsDangerous(TestBattle battle, Entity boss)
    {
        if (battle.World.Of<PushInDirection>().Has(boss) || (battle.World.Of<JumpAndActivateWeaponState>().TryGet(boss, out var jump) && jump.Flown > 0))
        {
            return true;
        }

        return !Others(battle).IsEmpty;
    }

    /// <summary>What is left of the last attack.</summary>
    private static void ClearAway(TestBattle battle)
    {
        // The buffer puts off the destruction until the query has been walked through, since
        // destroying entities changes what it runs over.
        CommandBuffer commands = battle.World.CreateBuffer();
        foreach (EntityRow other in Others(battle))
        {
            commands.Destroy(other);
        }

        commands.Play();
    }

    /// <summary>Shots, and those whom he has called.</summary>
    private static Query Others(TestBattle battle) => battle.World.With<DamageAmount, Collider, KillWithBoss>().Without<BossTag>();
}
