namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>A switch in the rules of the battle, for testing and tuning.</summary>
public sealed record CoreFeature(string Id, bool DefaultValue)
{
    public static readonly CoreFeature AffectDamage = new("cf.affect_damage", true);
    public static readonly CoreFeature ReceiveDamage = new("cf.receive_damage", true);
    public static readonly CoreFeature CollectExp = new("cf.collect_xp", true);
    public static readonly CoreFeature ShowDebugExp = new("cf.show_xp", false);

    public static IReadOnlyList<CoreFeature> All { get; } = [AffectDamage, ReceiveDamage, CollectExp, ShowDebugExp];
}
