namespace Brightloom.Vantra.Battle.Core.Damage;

/// <summary>The number of enemies beaten in this run.</summary>
public sealed class KilledEnemies
{
    public event Action<int>? Changed;

    public int Amount
    {
        get;
        internal set
        {
            if (field != value)
            {
                field = value;
                Changed?.Invoke(value);
            }
        }
    }
}
