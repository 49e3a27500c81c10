namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>The kind of damage dealt; without it, that of projectiles.</summary>
public struct DamageMarker
{
    public DamageType Type;
}
