namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>Removed because the hero left it behind: its wave replaces it instead of counting a death.</summary>
public struct QuickRespawn;
