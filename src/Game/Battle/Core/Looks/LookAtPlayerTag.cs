namespace Brightloom.Vantra.Battle.Core.Looks;

/// <summary>Turns its picture towards the hero.</summary>
public struct LookAtPlayerTag;
