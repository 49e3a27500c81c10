namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>An item on a weapon: what one of its shots has done in this frame.</summary>
public struct WeaponDamageInflicted
{
    public Entity HitEntity;

    public float Amount;
}
