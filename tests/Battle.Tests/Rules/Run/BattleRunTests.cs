/*
 * Checks that a pause holds back movement but lets requests through, and that a fight depends on
 * nothing but its seed. For the second, Fight plays a whole battle and boils it down to one string
 * of enemies left, the sum of their places, kills and the next random number. Equal strings then
 * stand for equal fights.
 */
using Brightloom.Engine.Sound;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Tools.Screens.Battle;

namespace Brightloom.Vantra.Battle.Tests.Rules.Run;

public sealed class BattleRunTests
{
    [Fact]
    public void A_pause_stops_the_rules_but_not_what_is_asked_for()
    {
        using var battle = new TestBattle();
        Entity creep = battle.AddCreep(new Vector2(5, 0));
        battle.World.Add(creep, default(ChasePlayer));
        battle.Steps(5);

        battle.Run.Pause();
        // Pauses don't add up: after two of them the single Resume below sets the creep moving
        // again.
        battle.Run.Pause();
        Vector2 before = battle.Of<LocalTransform>(creep).Point;
        battle.World.Systems.Get<SetModifierSystem>().Request(new StatChange(ModifierType.MoveSpeed, 0.5f, "skill"));
        battle.Steps(5);
        Assert.Equal(before, battle.Of<LocalTransform>(creep).Point);
        Assert.Equal(0.5f, battle.Of<MoveSpeed>(battle.Hero).Modifier);

        battle.Run.Resume();
        battle.Steps(5);
        Assert.NotEqual(before, battle.Of<LocalTransform>(creep).Point);
        // Once the request has been worked off, the system is switched off until there is
        // something to do.
        Assert.False(battle.World.Systems.Get<SetModifierSystem>().Enabled);
    }

    [Fact]
    public void The_second_battle_is_like_a_first_one()
    {
        string first = Fight();
        Assert.Equal(first, Fight());

        // Nor does it matter whether anybody looks.
        Assert.Equal(first, Fight(new SilentSound()));

        static string Fight(ISoundDevice? speaker = null)
        {
            using var battle = new TestBattle(seed: 5, speaker: speaker);
            // Each fight asks for an AttackDamage of 1 further down, so a modifier that outlived
            // its battle would show up here in the next one.
            Assert.Equal(0, battle.Get<StatModifiers>().Get(ModifierType.AttackDamage));
            SampleWaves waves = battle.Create<SampleWaves>();
            waves.Wanted = 60;
            waves.Populate();
            battle.World.Systems.Get<SetModifierSystem>().Request(new StatChange(ModifierType.AttackDamage, 1, "skill"));
            for (int i = 0; i < 5; i++)
            {
                waves.Strike(damage: 9, radius: 3);
                Entity elite = battle.World.Create(battle.Get<CreepTemplates>().Get("crowned-needles"));
                battle.World.Add(elite, new DestroyEntityTag());

                // Who looks sees the battle hold its breath for him, and its time stand still.
                for (double end = battle.World.Now + 0.5; battle.World.Now < end - 0.001;)
                {
                    // Waiting goes by the battle's own time and not by a number of steps, since
                    // steps in which time stands still would otherwise leave one fight shorter
                    // than the other. The 0.001 keeps rounding from adding a step.
                    battle.Steps(1);
                }

                waves.Refill();
            }

            // What is only seen, as the remains of the beaten, isn't there when nobody looks.
            float sum = 0;
            foreach (EntityRow creep in battle.World.With<EnemyTag, LocalTransform>())
            {
                sum += battle.Of<LocalTransform>(creep).Position.X;
            }

            // The next random number tells how far the generator has come: a single draw more or
            // less during the fight changes it, even when the counts agree.
            return $"{battle.World.Of<EnemyTag>().Count} {sum} {battle.Get<KilledEnemies>().Amount} {battle.Get<BattleRandom>().Next().NextUInt()}";
        }
    }
}
