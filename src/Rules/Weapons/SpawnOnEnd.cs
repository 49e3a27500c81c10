namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>An item on a shot: what appears where it ends, such as a blast, a fire or a ring of pins.</summary>
public struct SpawnOnEnd
{
    public Projectile Projectile;

    /// <summary>Those that fly leave evenly in all directions.</summary>
    public int Count;

    /// <summary>How far from the end they may appear.</summary>
    public float Scatter;
}

/// <summary>Lets what a shot leaves behind appear in the next frame. It belongs to the same side and the same weapon.</summary>
public sealed class SpawnOnEndSystem(World world, StatModifiers modifiers, BattleRandom random)
    : EntitySystem(world, world.With<Items<SpawnOnEnd>, DestroyEntityTag>().With<LocalTransform, TeamMarker>())
{
    private readonly Components<Items<SpawnOnEnd>> spawns = world.Of<Items<SpawnOnEnd>>();
    private readonly Components<DestroyEntityTag> tags = world.Of<DestroyEntityTag>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<TeamMarker> teams = world.Of<TeamMarker>();
    private readonly Components<LaunchedFromWeapon> launched = world.Of<LaunchedFromWeapon>();
    private readonly EnemyOrigins origins = new(world);
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();
    private Rng rng = random.Next();

    protected override void OnUpdate()
    {
        CommandBuffer commands = beginFrame.CreateBuffer();
        foreach (EntityRow shot in Entities)
        {
            // Whoever is taken away with the stage or the skill leaves nothing.
            if (tags[shot].SkipAnimation)
            {
                continue;
            }

            foreach (ref SpawnOnEnd spawn in spawns[shot])
            {
                Spawn(shot, spawn, commands);
            }
        }
    }

    private void Spawn(EntityRow shot, in SpawnOnEnd spawn, CommandBuffer commands)
    {
        // One blast or fire is as large as the hero's skills make it; many pieces keep their size.
        bool grows = spawn.Count == 1 && teams[shot].TeamId == TeamId.Player;
        float size = spawn.Projectile.Scale * (grows ? 1 + modifiers.Get(ModifierType.SkillRange) : 1);
        float first = rng.NextFloat(0, MathF.Tau);
        for (int i = 0; i < spawn.Count; i++)
        {
            float angle = first + (MathF.Tau * i / spawn.Count);
            Vector2 place = transforms[shot].Point + (spawn.Scatter == 0 ? Vector2.Zero : rng.PointInCircle(spawn.Scatter));
            Entity part = commands.Create(spawn.Projectile.Shot);
            commands.Add(part, LocalTransform.At(new Vector3(place, spawn.Projectile.Depth), spawn.Projectile.IsUpright ? 0 : angle, size));
            if (spawn.Projectile.Flies)
            {
                commands.Add(part, new MoveInDirection { TargetDirection = Directions.At(angle) });
            }

            HandOver(shot, part, spawn.Projectile.Shot, commands);
        }
    }

    private void HandOver(EntityRow shot, Entity part, Template template, CommandBuffer commands)
    {
        commands.Add(part, teams[shot]);
        if (launched.Has(shot))
        {
            commands.Add(part, launched[shot]);
        }

        origins.HandOver(shot, part, template, commands);
    }
}
