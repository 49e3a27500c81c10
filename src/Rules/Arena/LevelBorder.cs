using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Rules.Arena;

/// <summary>Raises the walls of a level, once the level has said where.</summary>
public sealed class SetUpLevelBorderSystem(World world) : OneShotSystem(world)
{
    /// <summary>Thicker than the way that anything is thrown in one frame.</summary>
    private const float Thickness = 8;

    /// <summary>Longer than anybody runs in a night.</summary>
    private const float Length = 25000;

    private float width = float.PositiveInfinity;
    private float height = float.PositiveInfinity;

    /// <summary>Walls at both sides, so far apart; infinity for none.</summary>
    public void InitWidth(float value) => width = value;

    /// <summary>Walls above and below, so far apart; infinity for none.</summary>
    public void InitHeight(float value) => height = value;

    protected override void Run()
    {
        if (float.IsFinite(width))
        {
            Raise("Vertical wall", new Vector2(-width / 2, 0), new Vector2(-1, 0));
            Raise("Vertical wall", new Vector2(width / 2, 0), new Vector2(1, 0));
        }

        if (float.IsFinite(height))
        {
            Raise("Horizontal wall", new Vector2(0, height / 2), new Vector2(0, 1));
            Raise("Horizontal wall", new Vector2(0, -height / 2), new Vector2(0, -1));
        }
    }

    private void Raise(string name, Vector2 place, Vector2 outwards)
    {
        Vector2 size = outwards.X == 0 ? new Vector2(Length, Thickness) : new Vector2(Thickness, Length);
        World.Create(new Template(name)
            .With(LocalTransform.AtPoint(place))
            .With(new Collider
            {
                Kind = ColliderKind.Wall,
                Category = CollisionLayers.Wall,
                Shape = Shape.Box(size, offset: outwards * (Thickness / 2)),
            }));
    }
}
