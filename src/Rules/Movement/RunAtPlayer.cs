namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Rushes at the hero now and then: it waits, stops to prepare, and runs. Times in seconds.</summary>
public struct RunAtPlayer(float cooldown, float prepare, float duration, float speed)
{
    public float RunCooldownValue = cooldown;

    /// <summary>The first run needs no waiting.</summary>
    public float RunCooldownTimer;

    public float PrepareToRunDurationValue = prepare;

    public float PrepareToRunDurationTime = prepare;

    public float RunDurationValue = duration;

    public float RunDurationTimer = duration;

    /// <summary>Takes the place of the base speed during a run.</summary>
    public float SpeedAtRunPhase = speed;

    /// <summary>The base speed kept meanwhile.</summary>
    public float InitialSpeed;

    public bool IsRunning;

    public void ResetTimers()
    {
        RunCooldownTimer = RunCooldownValue;
        PrepareToRunDurationTime = PrepareToRunDurationValue;
        RunDurationTimer = RunDurationValue;
    }
}

public sealed class RunAtPlayerSystem(World world)
    : EntitySystem(world, world.With<RunAtPlayer, MoveSpeed, LocalTransform>(), needed: world.With<PlayerData>())
{
    private readonly Components<RunAtPlayer> runs = world.Of<RunAtPlayer>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();
    private readonly Components<ChasePlayer> chases = world.Of<ChasePlayer>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = beginFrame.CreateBuffer();
        Vector2 player = players.Single().Position;
        foreach (EntityRow runner in Entities)
        {
            ref RunAtPlayer run = ref runs[runner];
            run.RunCooldownTimer -= Delta;
            if (run.RunCooldownTimer > 0)
            {
                continue;
            }

            run.PrepareToRunDurationTime -= Delta;
            bool isPreparing = run.PrepareToRunDurationTime > 0;
            if (chases.Has(runner))
            {
                // The stop is the warning that lets the player step aside.
                chases[runner].IsPaused = isPreparing;
            }

            if (isPreparing)
            {
                continue;
            }

            // Anew in every frame: the run keeps turning towards the hero.
            commands.Add(runner, new PushInDirection { TargetDirection = (player - transforms[runner].Point).Direction() });
            if (!run.IsRunning)
            {
                run.IsRunning = true;
                run.InitialSpeed = speeds[runner].BaseValue;
                speeds[runner].BaseValue = run.SpeedAtRunPhase;
            }

            run.RunDurationTimer -= Delta;
            if (run.RunDurationTimer <= 0)
            {
                run.ResetTimers();
                run.IsRunning = false;
                speeds[runner].BaseValue = run.InitialSpeed;
                commands.Remove<PushInDirection>(runner);
            }
        }
    }
}
