namespace Brightloom.Vantra.Battle.Core.Rotation;

/// <summary>Makes a spiral of the circle: inwards instead of outwards.</summary>
public struct MoveToRotationCenter;
