using System.Numerics;
using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Ui.Layout;

/// <summary>
/// Where something stands in the room it is given, from (0, 0), the upper left, to (1, 1), the lower right. The same
/// point of the thing comes to lie on that point of the room.
/// </summary>
public static class At
{
    public static readonly Vector2 TopLeft = new(0, 0);
    public static readonly Vector2 Top = new(0.5f, 0);
    public static readonly Vector2 TopRight = new(1, 0);
    public static readonly Vector2 Left = new(0, 0.5f);
    public static readonly Vector2 Center = new(0.5f, 0.5f);
    public static readonly Vector2 Right = new(1, 0.5f);
    public static readonly Vector2 BottomLeft = new(0, 1);
    public static readonly Vector2 Bottom = new(0.5f, 1);
    public static readonly Vector2 BottomRight = new(1, 1);

    public static Rect Place(Rect room, Vector2 size, Vector2 anchor)
    {
        Vector2 corner = room.Position + ((room.Size - size) * anchor);
        return new Rect(corner.X, corner.Y, size.X, size.Y);
    }
}
