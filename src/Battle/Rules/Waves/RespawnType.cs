namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>What happens to an enemy that the hero has left behind.</summary>
public enum RespawnType
{
    /// <summary>It vanishes, and its wave sends another one.</summary>
    Quick,

    /// <summary>It comes from ahead: mirrored in each direction in which it fell behind.</summary>
    Symmetric,

    /// <summary>It comes from exactly the other side.</summary>
    SymmetricCenter,
}
