namespace Brightloom.Vantra.Battle.Core.Relocation;

/// <summary>Removed because the hero left it behind: its wave replaces it instead of counting a death.</summary>
public struct QuickRespawn;
