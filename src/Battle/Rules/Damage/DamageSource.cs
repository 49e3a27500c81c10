namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>The name under which an entity's damage is counted.</summary>
public struct DamageSource
{
    public string Id;
}
