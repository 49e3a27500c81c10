/*
 * Around builds the matrix that places a thing, Bounds finds the box that a matrix makes of a
 * rectangle. Vectors are rows here, so the left factor of a product acts first.
 */
using System.Numerics;
using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Ui.Painting;

internal static class Transforming
{
    /// <summary>Moves by <paramref name="place"/>, scaled and turned (in degrees) around a point of the thing itself.</summary>
    public static Matrix3x2 Around(Vector2 place, Vector2 pivot, Vector2 scale, float rotation)
    {
        if (rotation == 0)
        {
            // The product below without its turn. The pivot keeps its place: with pivot (50, 50),
            // scale 2 and place (0, 0), the corner goes to (-50, -50).
            Vector2 corner = place + pivot - (pivot * scale);
            return new Matrix3x2(scale.X, 0, 0, scale.Y, corner.X, corner.Y);
        }

        return Matrix3x2.CreateTranslation(-pivot)
            * Matrix3x2.CreateScale(scale)
            * Matrix3x2.CreateRotation(rotation * (MathF.PI / 180))
            * Matrix3x2.CreateTranslation(place + pivot);
    }

    /// <summary>The upright rectangle around a transformed one.</summary>
    public static Rect Bounds(Rect rect, in Matrix3x2 transform)
    {
        Vector2 corner = Vector2.Transform(rect.Position, transform);
        // The two edges from the corner, once transformed; their negative parts move least, their
        // positive parts most. Turned by 90 degrees, a 10 x 4 rectangle has right (0, 10) and down
        // (-4, 0), so its box is 4 x 10.
        Vector2 right = new Vector2(transform.M11, transform.M12) * rect.Width;
        Vector2 down = new Vector2(transform.M21, transform.M22) * rect.Height;
        Vector2 least = corner + Vector2.Min(right, Vector2.Zero) + Vector2.Min(down, Vector2.Zero);
        Vector2 most = corner + Vector2.Max(right, Vector2.Zero) + Vector2.Max(down, Vector2.Zero);
        return new Rect(least.X, least.Y, most.X - least.X, most.Y - least.Y);
    }
}
