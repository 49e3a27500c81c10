using Brightloom.Framework.Analytics;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.Time;

namespace Brightloom.Vantra.Meta.Energy;

/// <summary>What the player starts battles with. It comes back by itself with time.</summary>
public interface IEnergy
{
    /// <summary>May lie above <see cref="MaxValue"/> after a reward.</summary>
    int CurrentValue { get; }

    /// <summary>Up to here it comes back by itself.</summary>
    int MaxValue { get; }

    /// <summary>When the next point comes back, in UTC; <see cref="DateTime.MaxValue"/> while none does.</summary>
    DateTime NextRestoreTime { get; }

    /// <summary>False, and nothing is spent, when there isn't enough.</summary>
    bool TrySpend(int amount);
}

/// <summary>For rewards, and for giving back what was paid in vain; everybody else gives energy as a reward.</summary>
public interface IEnergyAdder
{
    /// <param name="allowOverflow">Whether it may rise above what comes back by itself.</param>
    void AddEnergy(int amount, bool allowOverflow);
}

public interface IEnergyEventsEmitter
{
    event Action<(int Current, int Max)>? EnergyChanged;
}

/// <summary>
/// Keeps the player's energy and lets it come back, also for the time the game was closed. As long as nobody vouches for
/// the time of day, points come back one by one; what is still owed for the absence follows once the time is known.
/// </summary>
[Saveable(typeof(IEnergy), typeof(IEnergyEventsEmitter), typeof(IEnergyAdder))]
public sealed class EnergyHandler(IEnergyConfig config, IScheduler scheduler, ITimeProvider time, IConnectivityChecker connectivity)
    : Saveable<EnergySaveData>, IEnergy, IEnergyEventsEmitter, IEnergyAdder
{
    private ScheduledAction? restore;

    // Since when the next point is owed. The restore comes later than this only while the time isn't known.
    private DateTime due;
    private bool isTimeKnown;

    public event Action<(int Current, int Max)>? EnergyChanged;

    public int CurrentValue { get; private set; }

    public int MaxValue => config.Max;

    public DateTime NextRestoreTime => restore?.ScheduledTime ?? DateTime.MaxValue;

    private TimeSpan Period => TimeSpan.FromSeconds(config.RefreshSeconds);

    public override Task Start()
    {
        isTimeKnown = connectivity.IsConnected();
        if (!isTimeKnown)
        {
            connectivity.ConnectivityChanged += CatchUpWhenConnected;
        }

        CatchUp();
        return Task.CompletedTask;
    }

    public bool TrySpend(int amount)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        if (amount > CurrentValue)
        {
            return false;
        }

        CurrentValue -= amount;
        if (restore is null)
        {
            due = time.CurrentTime + Period;
            RestoreAt(due);
        }

        OnChanged();
        return true;
    }

    public void AddEnergy(int amount, bool allowOverflow)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        CurrentValue += allowOverflow ? amount : Math.Clamp(MaxValue - CurrentValue, 0, amount);
        if (CurrentValue == MaxValue)
        {
            CancelRestore();
        }

        OnChanged();
    }

    protected override EnergySaveData PrepareInitialSave() => new() { Value = MaxValue };

    protected override EnergySaveData Serialize() =>
        new() { Value = CurrentValue, NextRestoreTime = restore is null ? DateTime.MaxValue : due };

    protected override void Deserialize(EnergySaveData save, DateTime lastSaveTime)
    {
        CurrentValue = save.Value;
        due = save.NextRestoreTime;
    }

    private void CatchUpWhenConnected(bool isConnected)
    {
        if (isConnected)
        {
            connectivity.ConnectivityChanged -= CatchUpWhenConnected;
            isTimeKnown = true;
            CatchUp();
        }
    }

    private void CatchUp()
    {
        CancelRestore();

        // Further away than one point takes: the clock was turned back or the maximum raised since. While the clock itself
        // may be wrong, the saved time stays as it is.
        DateTime latest = time.CurrentTime + Period;
        if (due > latest && (isTimeKnown || due.Year == DateTime.MaxValue.Year))
        {
            due = latest;
        }

        if (due <= time.CurrentTime)
        {
            Restore();
        }
        else
        {
            RestoreNext();
            OnChanged();
        }
    }

    private void Restore()
    {
        double owed = isTimeKnown ? 1 + Math.Floor((time.CurrentTime - due) / Period) : 1;
        int restored = (int)Math.Clamp(MaxValue - CurrentValue, 0, owed);
        CurrentValue += restored;
        due += restored * Period;
        RestoreNext();
        OnChanged();
    }

    /// <summary>Nobody waits longer than for one point.</summary>
    private void RestoreNext()
    {
        DateTime now = time.CurrentTime;
        RestoreAt(due > now && due < now + Period ? due : now + Period);
    }

    private void RestoreAt(DateTime moment) => restore = CurrentValue < MaxValue ? scheduler.ScheduleTo(moment, Restore) : null;

    private void CancelRestore()
    {
        restore?.Cancel();
        restore = null;
    }

    private void OnChanged()
    {
        ScheduleSave();
        EnergyChanged.Raise((CurrentValue, MaxValue));
    }
}

public sealed class EnergySaveData : SaveComponent
{
    public override string Name => "Energy";

    public int Value { get; set => field = Math.Max(0, value); }

    /// <summary><see cref="DateTime.MaxValue"/> when no point was on its way.</summary>
    public DateTime NextRestoreTime { get; set; } = DateTime.MaxValue;
}

[AnalyticsEventRouter]
public sealed class EnergyAnalyticsRouter : BaseAnalyticsEventRouter
{
    public EnergyAnalyticsRouter(IEnergyEventsEmitter events) =>
        events.EnergyChanged += energy => Report(() => Analytics.SetUserProperty("res_energy_balance", energy.Current));
}
