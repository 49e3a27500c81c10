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
