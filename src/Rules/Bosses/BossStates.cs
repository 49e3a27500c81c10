using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Rules.Bosses;

/// <summary>
/// What a boss can do, and what he does next. The state that he is in is a component of his own, such as
/// <see cref="BossIdleState"/>, with all its progress, so that several bosses never get in each other's way.
/// </summary>
public struct BossStates
{
    /// <summary>Among these he chooses whenever he has rested.</summary>
    public BossStateDescription[] Actions;

    public BossIdleStateDescription Idle;

    public ShowNoticeStateDescription Notice;

    public StateSwitchingType StateSwitching;

    /// <summary>The action chosen last.</summary>
    public BossStateDescription? Previous;

    /// <summary>The state that he is about to enter; null while he is in one.</summary>
    public BossStateDescription? Next;

    /// <summary>How fast he was when his state began; he has it back when it ends.</summary>
    public float InitialSpeed;

    /// <summary>The same for what his body touches.</summary>
    public (uint Category, uint Mask) InitialTouch;

    public BossPose Pose;
}

/// <summary>How a boss chooses his next action.</summary>
public enum StateSwitchingType
{
    Random,
    Sequence,
}

/// <summary>What a boss looks like he is doing; the player reads his danger from it.</summary>
public enum BossPose
{
    Walking,

    /// <summary>About to strike.</summary>
    Warning,
    Attacking,

    /// <summary>Under the ground.</summary>
    Hidden,
}

/// <summary>One thing that a boss can do, with all its numbers: what becomes a state when he does it. Times in seconds.</summary>
public abstract record BossStateDescription
{
    /// <summary>The name by which the parameters of a stage change it or leave it out.</summary>
    public abstract string Id { get; }

    /// <summary>The boss shows a notice first.</summary>
    public bool HasNotice { get; init; }

    /// <summary>What the boss takes up when he begins, and carries until he is done.</summary>
    internal virtual Template? Carried => null;

    internal abstract void Enter(Entity boss, ref Rng rng, CommandBuffer commands);
}

/// <inheritdoc cref="BossStateDescription"/>
/// <typeparam name="T">The state that it becomes.</typeparam>
public abstract record BossStateDescription<T> : BossStateDescription
    where T : struct, IBossState
{
    internal sealed override void Enter(Entity boss, ref Rng rng, CommandBuffer commands) => commands.Add(boss, Create(ref rng));

    protected abstract T Create(ref Rng rng);
}

/// <summary>A state of a boss, as a component.</summary>
public interface IBossState
{
    BossPose Pose { get; }
}

/// <summary>Lets bosses enter the state that comes next.</summary>
public sealed class SwitchBossesStatesSystem(World world)
    : EntitySystem(world, world.With<BossStates, EntityRandom>().With<MoveSpeed, Collider>().Without<DestroyEntityTag>())
{
    private readonly Components<BossStates> bosses = world.Of<BossStates>();
    private readonly Components<EntityRandom> randoms = world.Of<EntityRandom>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();
    private readonly Components<Collider> bodies = world.Of<Collider>();
    private readonly StateWeapons weapons = new(world);

    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow row in Entities)
        {
            ref BossStates boss = ref bosses[row];
            if (boss.Next is { } next)
            {
                boss.Next = null;
                boss.InitialSpeed = speeds[row].BaseValue;
                boss.InitialTouch = (bodies[row].Category, bodies[row].Mask);
                next.Enter(row, ref randoms[row].Value, commands);
                weapons.TakeUp(row, next.Carried, commands);
            }
        }

        commands.Play();
    }
}

/// <summary>Lets all bosses act who are in one kind of state. When it is over, their weapons go with it.</summary>
public abstract class BossStateSystem<T>(World world) : EntitySystem(
    world,
    world.With<T, BossStates, EntityRandom>().With<ChasePlayer, MoveSpeed>().With<LocalTransform, Collider>().Without<DestroyEntityTag>(),
    needed: world.With<PlayerData>())
    where T : struct, IBossState
{
    private readonly Components<T> states = world.Of<T>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();

    protected Components<BossStates> Bosses { get; } = world.Of<BossStates>();

    protected Components<ChasePlayer> Chases { get; } = world.Of<ChasePlayer>();

    protected Components<MoveSpeed> Speeds { get; } = world.Of<MoveSpeed>();

    protected Components<Collider> Bodies { get; } = world.Of<Collider>();

    protected Components<LocalTransform> Transforms { get; } = world.Of<LocalTransform>();

    protected Components<EntityRandom> Randoms { get; } = world.Of<EntityRandom>();

    protected StateWeapons Weapons { get; } = new(world);

    protected Vector2 Player => players.Single().Position;

    /// <summary>Played when all have acted.</summary>
    protected CommandBuffer Commands { get; private set; }

    protected sealed override void OnUpdate()
    {
        Commands = World.CreateBuffer();
        foreach (EntityRow boss in Entities)
        {
            ref T state = ref states[boss];
            ref BossStates own = ref Bosses[boss];
            own.Next = Act(boss, ref state);
            own.Pose = state.Pose;
            if (own.Next is not null)
            {
                Commands.Remove<T>(boss);
                Weapons.PutDown(boss, Commands);
                Speeds[boss].BaseValue = own.InitialSpeed;
                (Bodies[boss].Category, Bodies[boss].Mask) = own.InitialTouch;
            }
        }

        Commands.Play();
    }

    /// <returns>The next state if this one is over, else null.</returns>
    protected abstract BossStateDescription? Act(EntityRow boss, ref T state);

    /// <summary>Runs straight on, however the hero turns.</summary>
    protected void Rush(EntityRow boss, Vector2 direction, float speed)
    {
        // Whoever stands upon the hero runs somewhere, too.
        Commands.Add(boss, new PushInDirection { TargetDirection = direction == Vector2.Zero ? Vector2.UnitX : direction });
        Speeds[boss].BaseValue = speed;

        // Otherwise he would be held up by the hero.
        Bodies[boss].Mask &= ~CollisionLayers.Player;
    }

    protected void Halt(EntityRow boss) => Commands.Remove<PushInDirection>(boss);
}
