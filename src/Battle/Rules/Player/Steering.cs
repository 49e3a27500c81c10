namespace Brightloom.Vantra.Battle.Rules.Player;

/// <summary>Where the player's thumb is, in window pixels with Y down; on the hero.</summary>
public struct Steering
{
    /// <summary>Where the press began.</summary>
    public Vector2 Start;

    public Vector2 Now;

    public bool IsHeld;

    /// <summary>Steered by keys: there is a direction, but no thumb on the screen.</summary>
    public bool IsByKeys;

    /// <summary>The way dragged, as directions in the arena go: with Y up.</summary>
    public readonly Vector2 Drag => new(Now.X - Start.X, Start.Y - Now.Y);
}
