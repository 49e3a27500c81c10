namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>How a battle is run.</summary>
/// <param name="Seed">Battles with the same seed and the same input are the same; none gives each its own.</param>
/// <param name="IsShown">Off: nobody looks, and the systems that only draw and sound are left out.</param>
public sealed record BattleSettings(uint? Seed = null, bool IsShown = true);
