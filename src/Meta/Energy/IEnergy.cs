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
