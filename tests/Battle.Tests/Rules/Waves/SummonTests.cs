/*
 * Follows a weapon that summons creeps: it first sets marks, and after a delay the creeps appear
 * there and the marks go. AddSummoner equips an entity with such a weapon, and the steps of the
 * battle do the rest, 60 to a second. The tests tell the two stages apart by component,
 * DestroyWith for marks and SummonTag for creeps, and read their positions with Places. They also
 * check that summons stay within the walls, count for no wave, and leave no garbage.
 */
using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Battle.Tests.Rules.Waves;

public sealed class SummonTests
{
    private static readonly SummonWeaponDesign Usual = new("dust-bunny", Amount: 3, Radius: 2, Delay: 1, Cooldown: 2);

    [Fact]
    public void Summons_appear_on_their_marks_with_the_values_of_their_wave_again_and_again()
    {
        using var battle = new TestBattle();
        battle.Get<ISummonOverridesRegistry>().Register(new()
        {
            ["somebody else"] = [new("dust-bunny", 0, new(9, 9, 9, 9))],
            ["top-hat"] = [new("dust-bunny", 8, new(9, 9, 9, 9)), new("dust-bunny", 3, new(2, 1, 3, 0.5f)), new("dust-bunny", 0, new(9, 9, 9, 9))],
        });
        AddSummoner(battle, Usual, wave: 7);
        battle.Steps(5);
        Vector2[] marks = Places<DestroyWith>(battle);
        Assert.Equal(3, marks.Length);

        // Step 55 is just short of the delay of one second, step 63 just past it.
        battle.Steps(50);
        Assert.Empty(Places<SummonTag>(battle));
        battle.Steps(8);
        Assert.Empty(Places<DestroyWith>(battle));
        // Summons come in the order of their marks, so the two lists can be paired. Half a unit
        // allows for what they have walked since.
        Assert.All(Places<SummonTag>(battle).Zip(marks), pair => Assert.True(Vector2.Distance(pair.First, pair.Second) < 0.5f));

        EnemyProperties own = battle.Get<IEnemyBasicParametersProvider>().Get("dust-bunny");
        Entity summon = battle.All<SummonTag>()[0];
        // The factors 2, 3 and 0.5 of the chosen entry multiply the creep's own hit points, attack
        // and speed.
        Assert.Equal(own.Hp * 2, battle.Of<HitPoints>(summon).MaxValue);
        Assert.Equal(own.Attack * 3, battle.Of<DamageAmount>(summon).Value);
        Assert.Equal(own.Speed * 0.5f, battle.Of<MoveSpeed>(summon).CurrentValue);
        Assert.Equal(WaveId.OfSummon("dust-bunny", 7), battle.Of<WaveId>(summon));

        // By step 248 a second group of three has arrived, but not yet a third.
        battle.Steps(185);
        Assert.Equal(6, Places<SummonTag>(battle).Length);
    }

    [Fact]
    public void Who_beats_the_summoner_in_time_is_spared_the_summons()
    {
        using var battle = new TestBattle();
        Entity summoner = AddSummoner(battle, Usual);
        // Half of the delay is over: the marks are out, the creeps not yet there. With their
        // summoner the marks must go, and nobody may appear when the second is full.
        battle.Steps(30);
        battle.World.Add<DestroyEntityTag>(summoner);
        battle.Steps(4);
        Assert.Empty(Places<DestroyWith>(battle));
        battle.Steps(60);
        Assert.Empty(Places<SummonTag>(battle));
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(3, 0, 0)]
    [InlineData(0, 6, 2)]
    public void Nobody_is_summoned_beyond_the_walls(float arenaRadius, float arenaWidth, float arenaHeight)
    {
        using var battle = new TestBattle();
        var stage = new StageBoundariesData { MinX = -10, MaxX = 10, MinY = -10, MaxY = 10 };
        battle.World.Add(battle.World.Create(), stage);
        var arena = new BoundariesBounce { Position = new(2, 0), Radius = arenaRadius, Size = new(arenaWidth, arenaHeight) };
        // Both sizes at zero mean that there is no arena, only the walls of the stage.
        bool hasArena = arenaRadius + arenaWidth > 0;
        if (hasArena)
        {
            battle.World.Add(battle.World.Create(), arena);
        }

        // The second is so far away that no try can succeed.
        AddSummoner(battle, Usual with { Amount = 40, Radius = 12 });
        AddSummoner(battle, Usual with { Amount = 40, AngularOffset = 9 }, place: new(40, 0));
        battle.Steps(5);

        Vector2[] marks = Places<DestroyWith>(battle);
        // A mark without a valid place is moved and not dropped, so both summoners reach their
        // full 40. The second stands at x = 40, far beyond the wall at 10.
        Assert.Equal(80, marks.Length);
        Assert.All(marks, mark =>
        {
            // Clamp leaves a point inside as it is, so a distance of nearly zero means that the
            // mark is inside.
            Assert.True(Vector2.Distance(mark, stage.Clamp(mark)) < 0.001f, $"{mark} is outside");
            Assert.True(!hasArena || Vector2.Distance(mark, arena.Clamp(mark)) < 0.001f, $"{mark} is outside the arena");
        });
    }

    [Fact]
    public void The_death_of_a_summon_counts_for_no_wave()
    {
        using var battle = new TestBattle();
        Entity stage = battle.World.Create();
        battle.World.Add<Items<WaveData>>(stage);
        Items<WaveData> waves = battle.Of<Items<WaveData>>(stage);
        // Waves 0 and 7 have one living enemy each, so that a death booked on either would show as
        // 0.
        waves.UpdateSpawnAmount(0, 1, countsOverall: true);
        waves.UpdateSpawnAmount(7, 1, countsOverall: true);
        // The small radius keeps the summons within reach of the shot that waits at the same
        // place.
        AddSummoner(battle, Usual with { Radius = 0.4f }, wave: 7, new(30, 0));
        battle.AddShot(new(30, 0), damage: 1000);
        battle.Steps(200);
        Assert.True(battle.Get<KilledEnemies>().Amount > 0);
        Assert.Equal((1, 1), (waves.GetAmountAlive(0), waves.GetAmountAlive(7)));
    }

    [Fact]
    public void Summons_that_the_hero_has_left_far_behind_give_up()
    {
        using var battle = new TestBattle();
        Entity summoner = AddSummoner(battle, Usual, place: new(20, 0));
        battle.Steps(70);
        // Without the summoner no new group can come and spoil the count.
        battle.World.Destroy(summoner);
        Assert.Equal(3, Places<SummonTag>(battle).Length);

        battle.Of<LocalTransform>(battle.Hero).Point = new(-30, 0);
        battle.Steps(5);
        Assert.Empty(Places<SummonTag>(battle));
        // They vanish at 50 units from the hero, but that is no kill.
        Assert.Equal(0, battle.Get<KilledEnemies>().Amount);
    }

    [Fact]
    public void Summons_that_come_and_fall_leave_no_garbage()
    {
        using var battle = new TestBattle();
        // At 0.1 seconds of delay and 0.2 of cooldown, groups come and fall many times within the
        // 600 measured steps.
        AddSummoner(battle, Usual with { Radius = 0.4f, Delay = 0.1f, Cooldown = 0.2f }, place: new(30, 0));
        battle.AddShot(new(30, 0), damage: 1000);

        // Until the world has used all its room once.
        battle.Steps(10_000);

        long before = GC.GetAllocatedBytesForCurrentThread();
        battle.Steps(600);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // Without this, a summoner that had stopped would pass as free of garbage.
        Assert.True(battle.Get<KilledEnemies>().Amount > 100);
    }

    /// <summary>
    /// The weapon is given to the template before the entity is made from it. "top-hat" is the name
    /// under which the overrides are looked up.
    /// </summary>
    private static Entity AddSummoner(TestBattle battle, SummonWeaponDesign design, int wave = 0, Vector2 place = default)
    {
        Template summoner = new Template("summoner").With(LocalTransform.AtPoint(place)).With(new WaveId { Number = wave });
        design.GiveTo(summoner, "top-hat", battle.Get<CreepTemplates>().Get(design.Creep), battle.Loop.Platform.Pictures);
        return battle.World.Create(summoner);
    }

    private static Vector2[] Places<T>(TestBattle battle) => [.. battle.All<T>().Select(entity => battle.Of<LocalTransform>(entity).Point)];
}
