namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Turns its picture towards the hero.</summary>
public struct LookAtPlayerTag;
