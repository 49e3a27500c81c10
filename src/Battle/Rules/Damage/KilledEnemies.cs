namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>The enemies beaten in this run.</summary>
public sealed class KilledEnemies
{
    private int told;

    /// <summary>Once in each frame in which enemies were beaten, with the new amount.</summary>
    public event Action<int>? Changed;

    public int Amount { get; private set; }

    public Vector2 LastPosition { get; private set; }

    internal void Register(Vector2 position)
    {
        LastPosition = position;
        Amount++;
    }

    /// <summary>The frame's hits are all dealt.</summary>
    internal void Tell()
    {
        if (told != Amount)
        {
            told = Amount;
            Changed?.Invoke(Amount);
        }
    }
}
