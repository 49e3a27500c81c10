/*
 * Checks what is left behind when creeps, boxes and bosses end, and where it comes to lie. Tests
 * put a DestroyEntityTag on an entity or shoot it, run the battle until delayed drops have
 * appeared, and then read the Drop entities through Lying and Distances. What a box gives passes
 * through processors in order of priority, and boss drops are limited by totals over the whole
 * run. The last test asks the AllowedDropProvider directly, without a battle.
 */
using Brightloom.Engine.Physics;
using Brightloom.Vantra.Battle.Content;
using Keystave.Modules;

namespace Brightloom.Vantra.Battle.Tests.Rules.Drops;

public sealed class SpawnDropTests : IDisposable
{
    private readonly TestBattle battle = new();

    public void Dispose() => battle.Dispose();

    [Fact]
    public void The_fallen_leave_all_they_carried_around_them_each_in_its_time()
    {
        Template coin = battle.Get<DropTemplates>().Get(DropBook.Coin);
        Entity beaten = AddRich(new(20, 0)), cleared = AddRich(new(40, 0));
        battle.World.Add(beaten, default(DestroyEntityTag));
        battle.World.Add(cleared, new DestroyEntityTag { DoNotProduceDrops = true });
        battle.Steps(10);
        // Ten steps are about 0.17 seconds, so only the drop without a delay is there; the two at
        // 0.3 seconds follow later.
        Assert.Equal(1, battle.World.Of<Drop>().Count);
        battle.Steps(60);
        // Each lies exactly as far out as its spread. Anything left by the cleared creep at (40,
        // 0) would add a fourth distance of about 20.
        Assert.Equal([3, 3, 3], Distances(new(20, 0)));

        Entity AddRich(Vector2 place)
        {
            Entity creep = battle.AddCreep(place);
            battle.World.Add<Items<SpawnDrop>>(creep);
            foreach (float delay in (float[])[0, 0.3f, 0.3f])
            {
                battle.Of<Items<SpawnDrop>>(creep).Add(new SpawnDrop(coin, delay, Spread: 3));
            }

            return creep;
        }
    }

    /// <summary>Moths and owls fly over walls; the hero can't go there.</summary>
    [Fact]
    public void What_falls_behind_a_wall_lands_before_it()
    {
        var walls = new StageBoundariesData { MinX = -15, MaxX = 15, MinY = -15, MaxY = 15 };
        battle.World.Create(StageEntity.Create(walls));
        battle.Get<SpawnDropService>().Setup([new WaveExpInfo(1, "", 0, 1, 0, 0, DropChance: 1, CreepsTotalCount: 1)]);
        // Beyond both the right and the upper wall, so both coordinates have to be brought back.
        Entity owl = battle.AddCreep(new(20, 18));
        battle.Of<WaveId>(owl).Id = 1;
        battle.World.Add<Items<SpawnDrop>>(owl);
        battle.Of<Items<SpawnDrop>>(owl).Add(new SpawnDrop(battle.Get<DropTemplates>().Get(DropBook.Coin), 0));
        battle.World.Add(owl, default(DestroyEntityTag));
        battle.Steps(60);
        Vector2[] places = [.. battle.All<Drop>().Select(drop => battle.Of<LocalTransform>(drop).Point)];
        // One is the bead that the wave's row promises, the other is the coin which the owl
        // carried.
        Assert.Equal(2, places.Length);
        Assert.All(places, place => Assert.Equal(walls.Clamp(place), place));
    }

    [Fact]
    public void A_broken_box_gives_what_its_wave_promises_after_all_hindrances()
    {
        var boxes = battle.Get<BoxSpawner>();
        boxes.Register(new Replace(Priority.Simple, BoxDropType.Heal, BoxDropType.GoldCoin));
        // Registered last but run first because of its priority: the magnet becomes a heal, and
        // that becomes a coin. The other way round a heal would be left.
        boxes.Register(new Replace(Priority.High, BoxDropType.Magnet, BoxDropType.Heal));
        // The magnet weighs a thousand times as much as the bomb, so the box is expected to give
        // what has become of the magnet.
        boxes.RegisterDropWave(7, [new(BoxDropType.Magnet, 0.5f), new(BoxDropType.Bomb, 0.0005f)]);
        // Wave 8 was never registered, so its box breaks and leaves nothing.
        Entity broken = AddBox(7, new(10, 0)), unknown = AddBox(8, new(20, 0)), cleared = AddBox(7, new(30, 0));
        foreach (Vector2 place in (Vector2[])[new(10, 0), new(20, 0)])
        {
            // The shot must look for the box layer, or it would pass through.
            battle.Of<Collider>(battle.AddShot(place)).Mask = CollisionLayers.Box;
        }

        battle.World.Add(cleared, new DestroyEntityTag { SkipAnimation = true });
        battle.Steps(30);
        Assert.False(battle.World.Exists(broken) || battle.World.Exists(unknown));
        Assert.Equal(new GoldDroppable(5), battle.World.Of<Drop>().Single().Kind);
        Assert.Equal([0], Distances(new(10, 0)));
        Assert.Equal(0, battle.Get<KilledEnemies>().Amount);
        // A wave whose weights add up to nothing can't be drawn from and is refused when it is
        // registered.
        Assert.Throws<ArgumentException>(() => boxes.RegisterDropWave(9, [new(BoxDropType.Magnet, 0)]));
    }

    [Fact]
    public void Bosses_leave_so_much_and_no_more_whoever_else_leaves_equipment()
    {
        battle.Get<RandomEquipmentSpawnResolver>().Initialize(0, 1);
        battle.World.Add(battle.AddCreep(new(30, 0)), default(DestroyEntityTag));
        battle.Steps(1);
        // The total rises as soon as the equipment is left, not when it is taken. That is how the
        // limit holds below, where twenty bosses fall in one step.
        Assert.Equal(1, battle.Get<PlayerRandomEquip>().Total);

        // All at once, when nothing of it is picked up yet.
        for (int i = 0; i < 20; i++)
        {
            Entity boss = battle.AddCreep(new(30, 0));
            battle.World.Add(boss, default(BossTag));
            battle.World.Add(boss, default(DestroyEntityTag));
        }

        battle.Steps(40);
        // Bosses share a limit of 6 drafts and 2 pieces of equipment; the piece from the ordinary
        // creep comes on top and doesn't use it up.
        Assert.Equal((6, 1 + 2), (Lying().Count(kind => kind is DraftDroppable), Lying().Count(kind => kind is RandomEquipDroppable)));
        // Nobody walks there: these drops come to the hero from 30 away, and only then does Value
        // catch up with Total.
        battle.Steps(240);
        Assert.Equal((6, 1 + 2), (battle.Get<PlayerDraft>().Value, battle.Get<PlayerRandomEquip>().Value));
        Assert.Equal((6, 1 + 2), (battle.Get<PlayerDraft>().Total, battle.Get<PlayerRandomEquip>().Total));
    }

    /// <summary>Seconds of the first night, whose last boss comes after six minutes.</summary>
    [Theory]
    [InlineData(242, 1)]
    [InlineData(359, 0)]
    public void All_bosses_leave_tea_and_all_but_the_last_a_skill_box(float time, int boxes)
    {
        var director = battle.Get<GameStageDirector>();
        director.Start(new StageData("episode.workshop", BattleMode.Default, 1));
        director.RewindTo(time);
        // A second and a half: from 359 the clock gets to 360, when the last boss is due; from 242
        // he is still far off.
        battle.Steps(90);
        Entity boss = battle.AddCreep(new(30, 0));
        battle.World.Add(boss, default(BossTag));
        battle.World.Add(boss, default(DestroyEntityTag));
        battle.Steps(40);
        Assert.Equal((1, boxes), (Lying().Count(kind => kind is HealDroppable), Lying().Count(kind => kind is SkillBoxDroppable)));
    }

    [Fact]
    public void Whoever_has_the_first_say_in_this_run_can_forbid_drops()
    {
        IDrop draft = new DraftDroppable(1);
        Assert.True(new AllowedDropProvider([]).IsAllowed(draft));
        // The processor would forbid the draft, but without a say it isn't asked, and what nobody
        // forbids is allowed.
        Assert.True(new AllowedDropProvider([new Forbid(Priority.High, HasSay: false)]).IsAllowed(draft));
        // The higher priority has no say and is passed over, so the lower one decides; it forbids
        // boss drops and lets gold through.
        AllowedDropProvider trial = new([new Forbid(Priority.Low, HasSay: true), new Forbid(Priority.High, HasSay: false)]);
        Assert.Equal((false, true), (trial.IsAllowed(draft), trial.IsAllowed(new GoldDroppable(1))));
    }

    private Entity AddBox(int wave, Vector2 place)
    {
        Entity box = battle.World.Create(battle.Get<BoxTemplates>().Box);
        battle.Of<WaveId>(box).Id = wave;
        battle.Of<LocalTransform>(box).Point = place;
        return box;
    }

    private IEnumerable<IDrop> Lying() => battle.All<Drop>().Select(drop => battle.Of<Drop>(drop).Kind);

    /// <summary>
    /// Rounded to three digits, so that distances from float arithmetic can be compared with whole
    /// numbers.
    /// </summary>
    private IEnumerable<float> Distances(Vector2 from) =>
        battle.All<Drop>().Select(drop => MathF.Round(Vector2.Distance(battle.Of<LocalTransform>(drop).Point, from), 3));

    private sealed class Replace(Priority priority, BoxDropType old, BoxDropType other) : IDropWeightProcessor
    {
        public Priority Priority => priority;

        /// <summary>
        /// Changes the type and keeps the weight, so the odds stay as registered.
        /// </summary>
        public IEnumerable<BoxDropWeight> Process(IEnumerable<BoxDropWeight> weights) =>
            weights.Select(weight => weight.Type == old ? weight with { Type = other } : weight);
    }

    private sealed record Forbid(Priority Priority, bool HasSay) : IAllowedDropProcessor
    {
        public bool CanProcess() => HasSay;

        public bool IsAllowed(IDrop drop) => drop is not IBossDrop;
    }
}
