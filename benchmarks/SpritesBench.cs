/*
 * Measures what the engine's own sprite path costs beside plain calls of the drawing library. Run
 * opens a window, fills one array of sprites and hands the table two local functions that read it:
 * Ours goes through SpriteBatch, DrawList and the window's renderer, while Barest calls Raylib
 * once for each sprite. Both draw a white texture of 4 by 4 pixels and share the camera, so they
 * differ in the path and not in the content. The window has to come first, because textures can
 * only be created once it has a graphics context.
 */
using System.Numerics;
using Brightloom.Bench.Harness;
using Brightloom.Desktop.Pictures;
using Brightloom.Desktop.Window;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Raylib_cs;
using Color = Brightloom.Engine.Drawing.Color;
using Screen = Brightloom.Engine.Drawing.Screen;

namespace Brightloom.Bench;

/// <summary>Building and submitting 10,000 rotated, tinted sprites against as many bare calls of the drawing library.</summary>
internal static class SpritesBench
{
    private const int Count = 10_000;

    public static void Run(BenchTable table)
    {
        var screen = new Screen();
        using var window = new RaylibWindow("Sprites", screen, new Vector2(540, 960));
        Picture picture = SmallPicture(window);
        var sprites = new Sprite[Count];
        // The fixed seed gives the same sprites in each run, so that results can be compared.
        var random = new Rng(1);
        foreach (ref Sprite sprite in sprites.AsSpan())
        {
            sprite = new Sprite
            {
                Picture = picture,
                Position = new Vector2(random.NextFloat(-5, 5), random.NextFloat(-9, 9)),
                Depth = random.NextFloat(-9, 9),
                Size = new Vector2(0.05f),
                Angle = random.NextFloat(0.1f, 6),
                Tint = new Color((byte)random.NextInt(0, 256), 200, 100),
            };
        }

        var batch = new SpriteBatch();
        var list = new DrawList();
        var camera = new Camera(screen);
        void Ours()
        {
            // Both lists outlive the call. Without clearing them, each picture would add another
            // 10,000 sprites to those before.
            list.Clear();
            batch.Clear();
            foreach (ref readonly Sprite sprite in sprites.AsSpan())
            {
                batch.Add(sprite);
            }

            batch.Paint(list, camera);
            window.Renderer.Draw(list, Color.Black);
        }

        Image image = Raylib.GenImageColor(4, 4, Raylib_cs.Color.White);
        Texture2D texture = Raylib.LoadTextureFromImage(image);
        void Barest()
        {
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            foreach (ref readonly Sprite sprite in sprites.AsSpan())
            {
                Vector2 at = camera.ToScreen(sprite.Position);
                // The origin is half of the size, 2.4 / 2 = 1.2, so the sprite turns about its
                // centre. Raylib wants degrees, clockwise on the screen: an angle of 1 radian
                // becomes about -57.3.
                Raylib.DrawTexturePro(
                    texture,
                    new Rectangle(0, 0, 4, 4),
                    new Rectangle(at.X, at.Y, 2.4f, 2.4f),
                    new Vector2(1.2f, 1.2f),
                    sprite.Angle * -57.29578f,
                    new Raylib_cs.Color(sprite.Tint.R, sprite.Tint.G, sprite.Tint.B, (byte)255));
            }

            // Raylib gathers its calls in a batch. Drawing that here makes the submission count in
            // the measured time.
            Rlgl.DrawRenderBatchActive();
        }

        table.Compare($"{Count} sprites, sorted by depth", Ours, Barest, 1.0);
        table.Allocates("bytes a picture", Ours);
    }

    private static Picture SmallPicture(RaylibWindow window)
    {
        TexturePage page = window.Renderer.Create(4, 4);
        // Four bytes for each of the 4 * 4 pixels.
        byte[] white = new byte[64];
        Array.Fill<byte>(white, 255);
        for (int copy = 0; copy <= ITextures.SmallerCopies; copy++)
        {
            // Each copy halves both sides and so needs a quarter of the bytes: 64 for 4 by 4, 16
            // for 2 by 2, 4 for 1 by 1.
            window.Renderer.Update(page, copy, 0, 0, 4 >> copy, 4 >> copy, white.AsSpan(0, white.Length >> (2 * copy)));
        }

        var picture = new Picture("white", new Vector2(4));
        picture.Place(page, new Rect(0, 0, 1, 1));
        return picture;
    }
}
