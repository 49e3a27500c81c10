namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>An item on whoever was hit: for a while, the same one can't hurt it again.</summary>
public struct SkipDamageFor
{
    /// <summary>Seconds left.</summary>
    public float Timer;

    public Entity From;
}
