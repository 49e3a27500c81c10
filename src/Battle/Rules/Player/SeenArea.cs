namespace Brightloom.Vantra.Battle.Rules.Player;

/// <summary>
/// The part of the arena that the player sees. Rules ask here instead of the picture, so that they are the same when nobody
/// looks.
/// </summary>
/// <param name="size">Width and height as they are at the moment: they follow the camera and the shape of the window.</param>
public sealed class SeenArea(World world, Func<Vector2> size)
{
    private readonly Components<PlayerTag> heroes = world.Of<PlayerTag>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private Vector2 middle;

    public Vector2 Size => size();

    /// <summary>It goes along with the hero and stays where he fell.</summary>
    public Vector2 Middle => middle = heroes.Count > 0 ? transforms[heroes.Only()].Point : middle;
}

/// <summary>The surroundings of the hero; an enemy outside has fallen behind.</summary>
public sealed class SafeArea(SeenArea seen)
{
    /// <summary>How far it goes beyond the picture: so far that nobody is seen coming back.</summary>
    public Vector2 Border { get; set; } = new(6.8f, 8);

    public Vector2 Size => seen.Size + (2 * Border);
}
