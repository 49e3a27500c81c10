namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Who is about to rush at the hero crouches first, so that the player can step aside.</summary>
public sealed class WarnBeforeRushSystem(World world) : EntitySystem(world)
{
    private readonly Query runners = world.With<RunAtPlayer, BodyLanguage>();
    private readonly Components<RunAtPlayer> runs = world.Of<RunAtPlayer>();
    private readonly Components<BodyLanguage> bodies = world.Of<BodyLanguage>();

    protected override void OnUpdate()
    {
        foreach (EntityRow runner in runners)
        {
            ref RunAtPlayer run = ref runs[runner];
            bool isPreparing = run is { RunCooldownTimer: <= 0, PrepareToRunDurationTime: > 0 };
            bodies[runner].Tension = isPreparing ? 1 - (run.PrepareToRunDurationTime / run.PrepareToRunDurationValue) : 0;
        }
    }
}
