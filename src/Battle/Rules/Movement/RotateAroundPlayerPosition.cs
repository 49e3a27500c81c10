namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>In a template: each copy circles around the place where the hero stood when it was made.</summary>
public struct RotateAroundPlayerPosition
{
    /// <summary>Radians a second, counter-clockwise.</summary>
    public float Speed;
}
