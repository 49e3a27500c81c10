namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Makes a spiral of the circle: inwards instead of outwards.</summary>
public struct MoveToRotationCenter;
