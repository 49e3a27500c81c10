namespace Brightloom.Vantra.Battle.Rules.Player;

/// <summary>An item on the hero: a death that he survives. The first of them is spent first.</summary>
public struct AdditionalLife
{
    /// <summary>Tells listeners where it came from.</summary>
    public string Id;

    /// <summary>The share of the full health he comes back with.</summary>
    public float HpToRestore;

    /// <summary>Seconds without harm after his return.</summary>
    public float ImmunityAfterRevive;

    /// <summary>Appears where he returns.</summary>
    public Template? EffectOnRevive;
}
