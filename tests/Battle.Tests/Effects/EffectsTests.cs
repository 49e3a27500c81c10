/*
 * Tests the effects of a run at several depths: drop weights alone, effects applied to a
 * TestBattle, the schedule of equipment drops, and a whole SampleNight with a second boss. The
 * expected numbers follow from the parameters given to the effects, so change both together. Where
 * effects are applied by hand, a container injects them first.
 */
using Brightloom.Vantra.Battle.Effects;
using Brightloom.Vantra.Tools.Screens.Battle;
using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Tests.Effects;

public sealed class EffectsTests
{
    /// <summary>
    /// Weight that is taken away goes to None, so the sum stays the same. In the first case Magnet,
    /// Heal and Bomb lose 1 + 2 + 1 = 4, and None grows from 2 to 6. In the second the gold gives
    /// 10 + 6 = 16 to a None that was not in the list. In the third None gets 1 + 10 = 11.
    /// </summary>
    [Theory]
    [InlineData("Magnet 2, Heal 4, Bomb 2, GoldCoin 10, None 2", 0.5f, false, "Magnet 1, Heal 2, Bomb 1, GoldCoin 10, None 6")]
    [InlineData("Heal 4, GoldCoin 10, GoldBag 6", 0, true, "Heal 4, GoldCoin 0, GoldBag 0, None 16")]
    [InlineData("Magnet 2, GoldCoin 10", 0.5f, true, "Magnet 1, GoldCoin 0, None 11")]
    public void What_is_taken_out_of_the_boxes_leaves_them_empty(string boxes, float helpLost, bool goldLost, string expected)
    {
        IEnumerable<BoxDropWeight> weights = boxes.Split(", ").Select(box => box.Split(' '))
            .Select(box => new BoxDropWeight(Enum.Parse<BoxDropType>(box[0]), float.Parse(box[1])));
        var effects = new List<IDropWeightProcessor> { new ItemsHalved { DropDecrease = helpLost } };
        if (goldLost)
        {
            effects.Add(new RemoveGoldDrop());
        }

        // Each effect works on the result of the one before, the highest Priority first.
        foreach (IDropWeightProcessor effect in effects.OrderByDescending(effect => effect.Priority))
        {
            weights = effect.Process(weights);
        }

        Assert.Equal(expected, string.Join(", ", weights.Select(weight => $"{weight.Type} {weight.Weight}")));
    }

    [Fact]
    public void Effects_of_one_run_are_felt_in_it()
    {
        using var battle = new TestBattle();
        // Read before any effect is applied, as the base for the expected 1.1 times.
        float speed = battle.Of<MoveSpeed>(battle.Hero).CurrentValue;
        battle.Of<HitPoints>(battle.Hero) = new HitPoints(100);
        // Leaves 10 of 100 hit points, so there is room to heal: 10 + 20 from the drop + 10 from
        // the perk = 40, well below the maximum.
        battle.Of<HitPoints>(battle.Hero).AddHp(-90);
        var run = battle.Create<EffectRegistry>();
        run.Register(new FleetFootPerk { SpeedIncrease = 0.1f });
        run.Register(new HealingTouchPerk { HealingIncrease = 10 });
        run.Register(new Frenzy { MobsSpeedIncrease = 1.5f });
        run.Register(new ParametersUp { MobsAttackIncrease = 2, MobsHpIncrease = 3 });
        run.Register(new ItemsHalved { ExperienceDecrease = 0.5f });
        foreach (Effect effect in run.Effects)
        {
            battle.Get<Container>().Inject(effect);
            effect.Apply();
        }

        battle.Get<DropsHandler>().Process(new HealDroppable(20));
        // Half of the 4 is lost to ItemsHalved, which leaves the 2 expected below.
        battle.Get<DropsHandler>().Process(new ExperienceDroppable(4));
        battle.Steps(20);

        Assert.Equal((speed * 1.1f, 40), (battle.Of<MoveSpeed>(battle.Hero).CurrentValue, battle.Of<HitPoints>(battle.Hero).Value));
        Assert.Equal(2, battle.Get<StageExperience>().Value);
        EnemyModifierProvider enemies = battle.Get<EnemyModifierProvider>();
        Assert.Equal((1.5f, 2, 3), (enemies.SpeedModifier, enemies.AttackModifier, enemies.HpModifier));
    }

    [Fact]
    public void One_enemy_of_so_many_leaves_equipment_and_none_of_the_first()
    {
        // The rule has to hold for any seed, so 19 of them are tried.
        for (uint seed = 1; seed < 20; seed++)
        {
            var killed = new KilledEnemies();
            var schedule = new RandomEquipmentSpawnResolver(killed, new BattleRandom(new BattleSettings(seed)));
            var found = new List<int>();
            for (int i = 1; i <= 400; i++)
            {
                killed.Register(default);
                if (i == 5)
                {
                    // Nothing may spawn before Initialize. The five kills until then still count,
                    // since the expected numbers below are counted from the first kill.
                    Assert.False(schedule.CanBeSpawned());
                    schedule.Initialize(20, 100);
                }

                if (schedule.CanBeSpawned())
                {
                    found.Add(i);
                    schedule.FinishSpawn();
                }
            }

            Assert.InRange(found[0], 20, 99);
            // Whole division gives the hundred in which a kill lies: kills 57, 130, 288 and 301
            // would give 0, 1, 2, 3. So each hundred has one find, and the first 19 kills have
            // none.
            Assert.Equal([0, 1, 2, 3], found.Take(4).Select(kills => kills / 100));
        }
    }

    [Fact]
    public void A_boss_with_a_twin_is_beaten_when_both_are()
    {
        using var night = new SampleNight("workshop", prepare: services =>
        {
            // A container of its own on top of the night's services gives BossesX2 the Twins
            // below. The binding must be prepared before the effect is injected, and injected
            // before it is applied.
            var own = new Container("twins", services);
            var bindings = new ContainerService(own);
            bindings.Add<IAdditionalBossProvider>().ImplementedByInstance(new Twins());
            bindings.PrepareServices();
            var effect = new BossesX2();
            own.Inject(effect);
            effect.Apply();
        });
        Query bosses = night.World.With<BossTag, HitPoints>();
        var fights = new Dictionary<int, HashSet<float>>();
        // The limit of 400 ends a night that is never won, and the assertion after the loop then
        // fails.
        while (!night.IsWon && night.Time < 400)
        {
            night.Step();
            foreach (EntityRow boss in bosses)
            {
                fights.TryAdd(night.Get<BossInfoProvider>().BossIndex, []);
                // A set keeps each maximum once however many steps a boss lives, so its count
                // tells how many different healths a fight had.
                fights[night.Get<BossInfoProvider>().BossIndex].Add(night.World.Of<HitPoints>()[boss].MaxValue);
            }
        }

        Assert.True(night.IsWon);
        Assert.Equal([2, 1, 1], fights.Values.Select(healths => healths.Count));
        // The fight with index 1 is the one with the twin, whose maximum is half that of the other
        // boss, as the 0.5 in Twins asks.
        Assert.Equal(0.5f, fights[1].Min() / fights[1].Max(), 0.001);
    }

    private sealed class Twins : IAdditionalBossProvider
    {
        /// <summary>
        /// One entry for three fights, which is why only the first of the expected counts is 2.
        /// </summary>
        public IReadOnlyList<SecondBossParameters> GetBossParameters() => [new("", 0.5f, 1, 1, [new Vector2(-3, 0), new Vector2(3, 0)])];
    }
}
