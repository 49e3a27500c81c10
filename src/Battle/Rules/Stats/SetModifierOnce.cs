namespace Brightloom.Vantra.Battle.Rules.Stats;

/// <summary>On an entity, usually that of a passive skill: changes one of the hero's values when it appears.</summary>
public struct SetModifierOnce
{
    public ModifierType Type;
    public float Modifier;
    public bool IsWeapon;
}
