using Brightloom.Engine.Drawing;
using Brightloom.Engine.Scenes;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>The ground: one piece of cloth repeated without end.</summary>
/// <param name="width">Of one piece, in world units.</param>
public sealed class ClothPainter(Camera camera, Picture cloth, float width = 10) : Component, IPainted
{
    public int Layer => -1;

    public void Paint(DrawList list)
    {
        Matrix3x2 view = camera.View;
        Vector2 reach = camera.Seen / 2;
        int left = Piece(camera.Position.X - reach.X), right = Piece(camera.Position.X + reach.X);
        int bottom = Piece(camera.Position.Y - reach.Y), top = Piece(camera.Position.Y + reach.Y);
        for (int y = bottom; y <= top; y++)
        {
            for (int x = left; x <= right; x++)
            {
                // From edge to edge, each computed like that of the neighbour, so that no gap opens between them.
                var upperLeft = Vector2.Transform(new Vector2(x, y + 1) * width, view);
                var lowerRight = Vector2.Transform(new Vector2(x + 1, y) * width, view);
                Vector2 size = lowerRight - upperLeft;
                list.Add(cloth, new Rect(upperLeft.X, upperLeft.Y, size.X, size.Y), Matrix3x2.Identity, Color.White);
            }
        }
    }

    private int Piece(float place) => (int)MathF.Floor(place / width);
}
