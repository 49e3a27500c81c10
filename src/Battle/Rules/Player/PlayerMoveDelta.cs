namespace Brightloom.Vantra.Battle.Rules.Player;

/// <summary>The way an entity made since the last frame.</summary>
public struct PlayerMoveDelta
{
    public Vector2 Delta;
    public Vector2 PreviousPoint;
}
