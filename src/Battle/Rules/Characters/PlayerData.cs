namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>Where the hero is and goes, written by <see cref="Player.MovePlayerSystem"/>.</summary>
public struct PlayerData
{
    public Vector2 Position;

    public bool MovedInThisFrame;

    /// <summary>The last direction steered, of any length; it stays while the hero stands.</summary>
    public Vector2 Orientation;
}
