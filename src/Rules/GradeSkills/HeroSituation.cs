namespace Brightloom.Vantra.Battle.Rules.GradeSkills;

/// <summary>What has happened to the hero in this frame, and what can be done for him: all that grade skills know of the battle.</summary>
public sealed class HeroSituation(World world, KilledEnemies killed, StatModifiers modifiers, SkillsActivator skills, RecentBoosters boosters, IGearTemplates gear)
{
    private readonly SetModifierSystem setModifier = world.Systems.Get<SetModifierSystem>();
    private readonly PickUpDropsSystem drops = world.Systems.Get<PickUpDropsSystem>();
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();
    private readonly Query endingElites = world.With<EliteEnemyTag, DestroyEntityTag>();
    private readonly Components<DestroyEntityTag> ends = world.Of<DestroyEntityTag>();
    private readonly Components<PlayerTag> players = world.Of<PlayerTag>();
    private readonly Components<PlayerData> movements = world.Of<PlayerData>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<FrameReceivedActualDamage> wounds = world.Of<FrameReceivedActualDamage>();
    private readonly Components<Shield> shields = world.Of<Shield>();
    private readonly Components<Revive> revives = world.Of<Revive>();
    private string? shield;

    public Entity Entity { get; private set; }

    /// <summary>Length of this frame in seconds.</summary>
    public float Delta => world.Delta;

    /// <summary>He neither lies on the ground nor is about to.</summary>
    public bool IsStanding => Health.IsAlive && !revives[Entity].IsReviving;

    public ref HitPoints Health => ref healths[Entity];

    public FrameReceivedActualDamage Wounds => wounds[Entity];

    public Vector2 Position => movements[Entity].Position;

    public bool IsMoving => movements[Entity].MovedInThisFrame;

    public int Kills => killed.Amount;

    /// <summary>Where the last enemy was beaten.</summary>
    public Vector2 LastKill => killed.LastPosition;

    public bool HasKilledElite { get; private set; }

    public bool HasDrunkTea { get; private set; }

    public bool HasShield => shields.Has(Entity);

    /// <summary>The name of the shield that he has lost in this frame.</summary>
    public string? BrokenShield { get; private set; }

    /// <summary>Ids of the boosters that the player has chosen since the last frame.</summary>
    public IReadOnlyList<string> Boosters => boosters.Ids;

    /// <summary>Names of the lives with which he has come back since the last frame.</summary>
    public List<string> Revivals { get; } = [];

    /// <summary>Changes recorded here are made when the next frame begins.</summary>
    public CommandBuffer Commands => beginFrame.CreateBuffer();

    public bool HasReduced(DamageType type) => modifiers.Get(
        type == DamageType.Melee ? ModifierType.DamageReductionMelee : ModifierType.DamageReductionProjectile) > 0;

    public void Change(in StatChange change) => setModifier.Request(change);

    public void LevelUpWeapon() => skills.LevelUpWeapon();

    public Entity Spawn(GearObject prefab, Vector2 place)
    {
        CommandBuffer commands = Commands;
        Entity spawned = commands.Create(gear.Get(prefab));
        commands.Add(spawned, LocalTransform.AtPoint(place));
        return spawned;
    }

    internal void Look()
    {
        Entity = players.Only();
        string? last = shield;
        shield = shields.TryGet(Entity, out Shield worn) ? worn.Name : null;
        BrokenShield = last == shield ? null : last;

        HasKilledElite = false;
        foreach (EntityRow elite in endingElites)
        {
            // The others have only fallen behind.
            HasKilledElite |= !ends[elite].DoNotProduceDrops;
        }

        HasDrunkTea = false;
        foreach ((IDrop kind, _) in drops.Taken)
        {
            HasDrunkTea |= kind is HealDroppable;
        }
    }

    /// <summary>The frame is over.</summary>
    internal void Forget()
    {
        boosters.Ids.Clear();
        Revivals.Clear();
    }
}

/// <summary>Keeps which boosters the player has chosen until the battle goes on.</summary>
public sealed class RecentBoosters : ISkillActivationListener
{
    public List<string> Ids { get; } = [];

    public void OnActivate(Skill skill, bool fromWheelOfFortune)
    {
        if (skill.Type.IsBooster)
        {
            Ids.Add(skill.Type.Id);
        }
    }

    public void OnDeactivate(Skill skill)
    {
    }
}
