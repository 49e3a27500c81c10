namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Spins.</summary>
public struct Rotate(float speed)
{
    /// <summary>Radians a second, counter-clockwise.</summary>
    public float BaseAngleSpeed = speed;

    /// <summary>A factor.</summary>
    public float Modifier = 1;
}
