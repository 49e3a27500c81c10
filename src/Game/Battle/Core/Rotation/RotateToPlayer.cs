namespace Brightloom.Vantra.Battle.Core.Rotation;

/// <summary>Points at the hero.</summary>
public struct RotateToPlayer;
