using System.Numerics;

namespace Brightloom.Desktop.Pictures;

/// <summary>Stands in for a picture that is missing or broken.</summary>
internal static class Placeholder
{
    /// <param name="loud">Magenta checks that nobody overlooks; otherwise a faint disc that players hardly notice.</param>
    public static Raster Draw(int width, int height, bool loud)
    {
        var pixels = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                Span<byte> pixel = pixels.AsSpan(((y * width) + x) * 4, 4);
                var fromCentre = new Vector2(((x + 0.5f) / width) - 0.5f, ((y + 0.5f) / height) - 0.5f);
                if (loud)
                {
                    bool magenta = ((x * 8 / width) + (y * 8 / height)) % 2 == 0;
                    pixel[0] = pixel[2] = (byte)(magenta ? 255 : 0);
                    pixel[3] = 255;
                }
                else if (fromCentre.Length() < 0.35f)
                {
                    pixel.Fill(60);
                }
            }
        }

        return new Raster(width, height, pixels);
    }
}
