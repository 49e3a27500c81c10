/*
 * Checks how drops get from the ground to the hero and what they do once taken. Most tests lay
 * drops out with Put, let the battle run some steps, and then look at which entities still exist
 * and at the player's counters. Others hand a droppable straight to the DropsHandler, which skips
 * the lying and flying and tests the effect alone. Steps are a sixtieth of a second, so delays in
 * seconds and step counts have to be read together.
 */
using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Battle.Tests.Rules.Drops;

public sealed class PickUpTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so no test sees the drops or gold of
    /// another.
    /// </summary>
    private readonly TestBattle battle = new();

    public void Dispose() => battle.Dispose();

    [Fact]
    public void The_hero_takes_what_is_near_once_it_has_landed()
    {
        // The reach is 2 * (1 + 0.5) = 3: a coin at exactly 3 is taken, and one at 3.01 stays.
        battle.Of<CollectDropField>(battle.Hero) = new CollectDropField { BaseDistance = 2, Modifier = 0.5f };
        Entity near = Put(DropBook.Coin, new Vector2(3, 0)), far = Put(DropBook.Coin, new Vector2(3.01f, 0));
        Entity under = Put(DropBook.Coin, Vector2.Zero), landing = Put(DropBook.Coin, new Vector2(0, 1));
        battle.World.Add(landing, new AnimatedSpawn { InitialPosition = new(0, 1), GoalPosition = new(1, 1), DelayBeforePickUp = 1 });
        // After 75 steps the landing coin rests at its goal but isn't taken yet. The 10 gold come
        // from the other two, at 5 a coin.
        battle.Steps(75);
        Assert.Equal([true, false, false, true], Exist(far, near, under, landing));
        Assert.Equal(new Vector2(1, 1), battle.Of<LocalTransform>(landing).Point);
        Assert.Equal(10, battle.Get<PlayerGold>().Value);

        battle.Steps(60);
        Assert.Equal([true, false], Exist(far, landing));
    }

    [Fact]
    public void What_is_laid_out_in_a_level_waits_for_whoever_walks_there()
    {
        foreach (LevelShape level in Nights.All.Select(night => night.Land).Where(level => level.Objects.Count > 0))
        {
            // The count below holds for this level alone because the previous round ended with an
            // empty field.
            battle.Get<StagePlacedObjectsLoader>().Place(level);
            Assert.Equal(level.Objects.Count, battle.World.Of<Drop>().Count);
            foreach (StageObject placed in level.Objects)
            {
                // Clamp leaves a point unchanged if it lies within the boundaries, so this shows
                // that the hero can get there.
                Assert.Equal(placed.Point, level.Boundaries.Clamp(placed.Point));
                battle.Of<LocalTransform>(battle.Hero).Point = placed.Point;
                // One step on the spot is enough to call the drop; the 300 steps after the loop
                // let the last ones arrive.
                battle.Steps(1);
            }

            battle.Steps(300);
            Assert.Equal(0, battle.World.Of<Drop>().Count);
        }
    }

    [Fact]
    public void A_magnet_calls_all_experience_and_nothing_else()
    {
        Entity[] beads = [Put(DropBook.TinyBead, new(30, 0)), Put(DropBook.GoldBead, new(0, -9)), Put(DropBook.BigBead, new(4, 0))];
        // Its delay of 100 seconds is far longer than the 200 steps below, so the magnet must
        // override it as well as the distance.
        battle.World.Add(beads[0], new AnimatedSpawn { DelayBeforePickUp = 100 });
        Entity tea = Put(DropBook.Tea, new(4, 4));
        Put(DropBook.Magnet, Vector2.Zero);
        battle.Steps(200);
        Assert.Equal([false, false, false, true], Exist([.. beads, tea]));
    }

    [Fact]
    public void What_the_player_should_not_miss_comes_by_itself()
    {
        Entity draft = Put(DropBook.Draft, new(20, 0));
        battle.Steps(55);
        // For nearly a second the draft lies still, far out of reach; after that it sets off
        // without a magnet.
        Assert.Equal(new Vector2(20, 0), battle.Of<LocalTransform>(draft).Point);
        battle.Steps(100);
        Assert.Equal(1, battle.Get<PlayerDraft>().Value);
    }

    [Fact]
    public void A_hero_on_the_ground_takes_it_when_he_stands_again()
    {
        battle.Of<Revive>(battle.Hero).IsReviving = true;
        // Long enough that the revival can't run out within the 100 steps below; the test ends it
        // by hand.
        battle.Of<Revive>(battle.Hero).Timer = 100;
        battle.Of<Items<AdditionalLife>>(battle.Hero).Add(new AdditionalLife { Id = "test" });
        Put(DropBook.Coin, new Vector2(1, 0));
        battle.Steps(100);
        Assert.Equal(0, battle.Get<PlayerGold>().Value);
        battle.Of<Revive>(battle.Hero).IsReviving = false;
        battle.Steps(1);
        Assert.Equal(5, battle.Get<PlayerGold>().Value);
    }

    [Fact]
    public void Tea_heals_and_adds_up()
    {
        battle.Of<HitPoints>(battle.Hero) = new HitPoints(200);
        battle.Of<HitPoints>(battle.Hero).HitWith(190, DamageType.Melee);
        battle.World.Add(battle.Hero, new AdditionalHeal { Value = 5 });
        battle.Get<HealBoosterValue>().Addition = 10;
        battle.Get<DropsHandler>().Process(new HealDroppable(20));
        battle.Get<DropsHandler>().Process(new HealDroppable(10));
        battle.Steps(1);
        // Each tea heals a share of the 200 maximum health, raised by the booster, plus the fixed
        // 5: (20 + 10)% is 60 and (10 + 10)% is 40. Both count in the same step, on top of the 10
        // that were left.
        Assert.Equal(10 + 60 + 5 + 40 + 5, battle.Of<HitPoints>(battle.Hero).Value, 0.01);
    }

    [Fact]
    public void Each_firework_goes_off_where_the_hero_stands()
    {
        Entity[] creeps = [battle.AddCreep(new(5, 0)), battle.AddCreep(new(-4, 0), hp: 150), battle.AddCreep(new(9, 0))];
        battle.Get<DropsHandler>().Process(new BombDroppable());
        battle.Steps(5);
        // One firework fells 100 health at a distance of 5, while 150 health takes two. The creep
        // at 9 is out of reach both times.
        Assert.Equal([false, true, true], Exist(creeps));
        battle.Get<DropsHandler>().Process(new BombDroppable());
        battle.Steps(5);
        Assert.Equal([false, false, true], Exist(creeps));
    }

    [Fact]
    public void After_the_last_boss_beads_are_worth_nothing_but_gold_still_counts()
    {
        var handler = new DropsHandler([battle.Create<ExperienceDropProcessor>(), battle.Create<GoldDropProcessor>()], [], new LastBoss());
        // The end of the fight is what turns experience off, and only because this director says
        // that it was the last boss.
        handler.OnEndFight();
        handler.Process(new ExperienceDroppable(10));
        handler.Process(new GoldDroppable(10));
        battle.Steps(60);
        Assert.Equal((0, 10), (battle.Get<StageExperience>().Value, battle.Get<PlayerGold>().Value));
    }

    private Entity Put(DropDesign drop, Vector2 place)
    {
        Entity entity = battle.World.Create(battle.Get<DropTemplates>().Get(drop));
        // Of returns a reference, so the assignment moves the entity in the world itself.
        battle.Of<LocalTransform>(entity).Point = place;
        return entity;
    }

    private bool[] Exist(params Entity[] entities) => Array.ConvertAll(entities, battle.World.Exists);

    /// <summary>
    /// Answers that the last boss is on; the clock stands at 0 and the controls do nothing.
    /// </summary>
    private sealed class LastBoss : IGameStageDirector
    {
        public float Time => 0;

        public float Duration => 0;

        public bool IsLastBoss => true;

        public void Start(StageData stage)
        {
        }

        public void Pause()
        {
        }

        public void Resume()
        {
        }

        public void Suspend(bool value)
        {
        }

        public void Stop()
        {
        }

        public void RewindTo(float time)
        {
        }
    }
}
