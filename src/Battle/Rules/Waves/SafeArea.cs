namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>The surroundings of the hero; an enemy outside has fallen behind.</summary>
public sealed class SafeArea
{
    /// <summary>Wider than what any screen shows, so that nobody is seen coming back.</summary>
    public Vector2 Size { get; set; } = new(26, 38);
}
