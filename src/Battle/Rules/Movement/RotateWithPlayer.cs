namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Turns with the hero: as it was made when he goes right.</summary>
public struct RotateWithPlayer
{
    /// <summary>The angle it was made with, taken over when it first turns.</summary>
    public float? InitialAngle;
}
