namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>The rhythm of a weapon: salvos of some shots with short gaps between them, then a longer pause.</summary>
public struct ShotTimer
{
    /// <summary>What many small steps may leave of a gap; without it, a tenth of a second would take seven frames.</summary>
    private const float Rest = 1e-4f;

    /// <summary>Shots in a salvo.</summary>
    public int Salvo;

    /// <summary>Seconds between the shots of a salvo.</summary>
    public float Rate;

    /// <summary>Seconds between two salvos; infinite for a weapon that fires only one.</summary>
    public float Cooldown;

    /// <summary>Seconds until the next shot.</summary>
    public float Value;

    private float lastPause;

    /// <summary>Shots fired in the running salvo.</summary>
    public int ShotsInSalvo { get; private set; }

    /// <summary>Shots fired since the weapon exists.</summary>
    public int Shots { get; private set; }

    /// <summary>Salvos finished since the weapon exists.</summary>
    public int Salvos { get; private set; }

    /// <summary>The pause between two salvos is running.</summary>
    public readonly bool IsOnCooldown => Salvos > 0 && ShotsInSalvo == 0;

    /// <summary>How much of the pause between two salvos is left, from 1 to 0; 1 while a salvo is being fired.</summary>
    public readonly float Progress => IsOnCooldown && lastPause > 0 && float.IsFinite(lastPause) ? Math.Clamp(Value / lastPause, 0, 1) : 1;

    /// <summary>Whether a shot will be due when so much time has passed.</summary>
    public readonly bool IsDue(float delta) => Value - delta <= Rest;

    /// <summary>Lets the time pass; true if a shot is due.</summary>
    public bool Advance(float delta)
    {
        Value -= delta;
        return IsDue(0);
    }

    /// <summary>The factors make the gaps and the pause that begin now longer or shorter.</summary>
    public void CompleteShot(float rateFactor, float cooldownFactor)
    {
        Shots++;
        ShotsInSalvo++;
        if (ShotsInSalvo < Salvo)
        {
            Value = Rate * rateFactor;
            return;
        }

        ShotsInSalvo = 0;
        Salvos++;
        Value = lastPause = Cooldown * cooldownFactor;
    }

    /// <summary>Makes the next shot due at once.</summary>
    public void Refresh() => Value = 0;
}

/// <summary>When this shot ends, its weapon may fire again at once.</summary>
public struct ResetTimerOnDestroy;

public sealed class ResetTimerOnDestroySystem(World world)
    : EntitySystem(world, world.With<ResetTimerOnDestroy, DestroyEntityTag, LaunchedFromWeapon>())
{
    private readonly Components<LaunchedFromWeapon> launched = world.Of<LaunchedFromWeapon>();
    private readonly Components<ShotTimer> timers = world.Of<ShotTimer>();

    protected override void OnUpdate()
    {
        foreach (EntityRow shot in Entities)
        {
            if (timers.Has(launched[shot].Value))
            {
                timers[launched[shot].Value].Refresh();
            }
        }
    }
}
