/*
 * Supplies the sample battle with creeps, elites, boxes and blasts placed around the hero. The
 * constructor sorts the creep templates into common ones, summoners and elites; Refill then tops
 * up the crowd bit by bit, while Populate fills it in one go. Everything that is sent or placed
 * carries the current wave, which GiveRewards changes, so call that first if the crowd is to be
 * rewarded. Positions are measured from the hero, so there has to be exactly one when something is
 * placed.
 */
using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Physics;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Deaths;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Movement;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Waves;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>Creeps around the hero without a stage that sends them: as many as wanted, newcomers from outside the picture.</summary>
public sealed class SampleWaves
{
    /// <summary>
    /// Upper limit for one Refill call: with 120 wanted and none alive, it takes six calls to bring
    /// them.
    /// </summary>
    private const int MostBirths = 20;

    /// <summary>One of so many calls others.</summary>
    private const int CreepsPerSummoner = 40;

    /// <summary>The wave that is rewarded.</summary>
    private const int Rewarded = 1;

    private readonly World world;
    /// <summary>
    /// Leaves out enemies already marked for destruction, so their places can be filled at once.
    /// </summary>
    private readonly Query alive;
    private readonly Components<LocalTransform> transforms;
    private readonly Components<PlayerTag> players;
    private readonly Template[] creeps;
    private readonly Template[] summoners;
    private readonly Template[] elites;
    private Rng rng;
    private WaveId wave;

    public SampleWaves(World world, CreepTemplates templates, BattleRandom random)
    {
        this.world = world;
        alive = world.With<EnemyTag>().Without<DestroyEntityTag>();
        transforms = world.Of<LocalTransform>();
        players = world.Of<PlayerTag>();
        // The three groups do not overlap: an elite that summons counts only as an elite.
        creeps = Those(kind => kind is { IsElite: false, Summons: null });
        summoners = Those(kind => kind is { IsElite: false, Summons: not null });
        elites = Those(kind => kind.IsElite);
        rng = random.Next();

        Template[] Those(Func<CreepKind, bool> areWanted) => [.. Creeps.All.Where(areWanted).Select(kind => templates.Get(kind.Name))];
    }

    /// <summary>
    /// Read anew by each Refill and Populate. Lowering it removes nobody; newcomers just stop until
    /// fewer are alive.
    /// </summary>
    public int Wanted { get; set; } = 120;

    /// <summary>Of how many kinds there are some at the same time.</summary>
    public int Kinds { get; set; } = 5;

    /// <summary>A few of them call others, beyond those that are wanted.</summary>
    public bool HasSummoners { get; set; } = true;

    /// <summary>
    /// Refill checks that there is a hero before it gets here; the other callers rely on one being
    /// there.
    /// </summary>
    private Vector2 Hero => transforms[players.Only()].Point;

    /// <summary>Brings some of those that are missing.</summary>
    public void Refill()
    {
        if (players.Count == 0)
        {
            return;
        }

        // Negative when more are alive than wanted, and then the loop below does not run.
        int missing = Math.Min(Wanted - alive.Count(), MostBirths);
        // Moves the range of kinds on by one for every 20 that world.Now advances. At 45 it is 2,
        // so with five kinds the draw gives 2 to 6, and the remainder below wraps that round the
        // length of the array.
        int first = (int)(world.Now / 20);
        for (int i = 0; i < missing; i++)
        {
            bool isSummoner = HasSummoners && rng.NextInt(0, CreepsPerSummoner) == 0;
            int kind = first + rng.NextInt(0, Math.Min(Kinds, creeps.Length));
            Send(isSummoner ? summoners[kind % summoners.Length] : creeps[kind % creeps.Length], rng.NextFloat(13, 17));
        }
    }

    /// <summary>Fills the surroundings at once, the whole crowd as dense as one that presses in.</summary>
    public void Populate()
    {
        // Grows with the root of the number, so the crowd's area grows with its size. For 120 it
        // is about 7.1, which puts creeps between 2 and 9.1 from the hero.
        float radius = 0.65f * MathF.Sqrt(Wanted);
        for (int i = alive.Count(); i < Wanted; i++)
        {
            // The root of the random number keeps creeps from bunching up near the middle.
            // Summoners are not among them here.
            Send(creeps[rng.NextInt(0, creeps.Length)], 2 + (MathF.Sqrt(rng.NextFloat()) * radius));
        }
    }

    /// <summary>From now on they leave experience, and boxes have something in them.</summary>
    public void GiveRewards(SpawnDropService experience, BoxSpawner boxes)
    {
        experience.Setup([new WaveExpInfo(Rewarded, "sample", 0.6f, 0.27f, 0.1f, 0.02f, DropChance: 1, CreepsTotalCount: 20_000)]);
        // Equal weights for each kind of box content but None.
        boxes.RegisterDropWave(Rewarded, Enum.GetValues<BoxDropType>().Where(type => type != BoxDropType.None).Select(type => new BoxDropWeight(type, 1)));
        // Only what is sent or placed after this carries the rewarded wave.
        wave.Id = Rewarded;
    }

    /// <summary>
    /// Unlike Send, adds neither the chase nor the respawn, so it suits things that are not creeps.
    /// </summary>
    public void Place(Template thing, float distance)
    {
        Entity placed = world.Create(thing);
        transforms[placed].Point = Hero + (Directions.At(rng.NextFloat(0, MathF.Tau)) * distance);
        world.Add(placed, wave);
    }

    public void SendElite() => Send(elites[rng.NextInt(0, elites.Length)], 9);

    /// <summary>Hurts everybody near the hero, as a weapon would.</summary>
    public void Strike(float damage, float radius)
    {
        // Nothing is hurt in this method itself: it leaves a short-lived sensor on the player's
        // team at the hero's position, and the damage comes from its collisions. The mask takes in
        // boxes as well as enemies.
        Entity blast = world.Create();
        world.Add(blast, LocalTransform.AtPoint(Hero));
        world.Add(blast, new Collider { Kind = ColliderKind.Sensor, Mask = CollisionLayers.Enemy | CollisionLayers.Box, Shape = Shape.Circle(radius) });
        world.Add(blast, new TeamMarker { TeamId = TeamId.Player });
        world.Add(blast, new DamageAmount { BaseValue = damage, Multiplier = 1, OncePerCollision = true });
        world.Add(blast, new ImpulseDealer { Value = 9 });
        world.Add(blast, new EntityLifetime(0.05f));
        world.Add<Items<DamagingCollision>>(blast);
    }

    private void Send(Template template, float distance)
    {
        Entity creep = world.Create(template);
        transforms[creep].Point = Hero + (Directions.At(rng.NextFloat(0, MathF.Tau)) * distance);
        world.Add(creep, wave);
        world.Add(creep, default(ChasePlayer));
        world.Add(creep, new Respawn { Type = RespawnType.Symmetric, DelayBetweenRespawns = 1 });
    }
}
