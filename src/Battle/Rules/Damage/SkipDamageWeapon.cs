namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>Hurts each entity it touches only once in a while.</summary>
public struct SkipDamageWeapon
{
    /// <summary>Seconds between two hits.</summary>
    public float Delay;
}
