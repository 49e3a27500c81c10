namespace Brightloom.Desktop.Pictures;

/// <summary>A drawn picture or letter on its way to a texture page.</summary>
/// <param name="Pixels">Red, green, blue, opacity; premultiplied; row by row without gaps.</param>
/// <param name="Left">Of a letter: from the pen to the left edge.</param>
/// <param name="Top">Of a letter: from the base line to the top edge, Y down.</param>
internal sealed record Raster(int Width, int Height, byte[] Pixels, int Left = 0, int Top = 0)
{
    /// <summary>A space: letters with a shape are always larger.</summary>
    public static Raster Blank { get; } = new(1, 1, new byte[4]);

    public bool IsBlank => Width == 1;

    /// <summary>Brightens what lies below instead of covering it: colours without any opacity are only added.</summary>
    public Raster AsLight()
    {
        for (int i = 3; i < Pixels.Length; i += 4)
        {
            Pixels[i] = 0;
        }

        return this;
    }
}
