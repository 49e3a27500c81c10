namespace Brightloom.Vantra.Battle.Rules.Deaths;

/// <summary>
/// Asks for the end of an entity. It lives until the frame ends, so that whoever cares about deaths meets it with this.
/// </summary>
public struct DestroyEntityTag
{
    /// <summary>It vanishes at once instead of unravelling.</summary>
    public bool SkipAnimation;

    /// <summary>It leaves nothing behind: no drops, no experience, no reward.</summary>
    public bool DoNotProduceDrops;
}
