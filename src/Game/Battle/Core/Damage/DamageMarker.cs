namespace Brightloom.Vantra.Battle.Core.Damage;

/// <summary>The kind of damage dealt; without it, that of projectiles.</summary>
public struct DamageMarker
{
    public DamageType Type;
}
