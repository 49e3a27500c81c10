namespace Brightloom.Vantra.Battle.Core.Rotation;

/// <summary>Points where it flies.</summary>
public struct LookAtMovingDirection;
