using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brightloom.Desktop.Rendering;

/// <summary>
/// Textures with smaller copies that are filled one by one. The window's library can only have the card make all of them
/// anew for each change, which takes long where there is no real card. All systems have had these functions from the start.
/// </summary>
internal static unsafe class OpenGl
{
    private const uint Texture2D = 0x0DE1;
    private const uint Rgba = 0x1908;
    private const int Rgba8 = 0x8058;
    private const uint UnsignedByte = 0x1401;
    private const uint MagFilter = 0x2800;
    private const uint MinFilter = 0x2801;
    private const uint MaxLevel = 0x813D;
    private const int Linear = 0x2601;
    private const int LinearMipmapLinear = 0x2703;

    private static readonly nint Library = NativeLibrary.Load(
        OperatingSystem.IsWindows() ? "opengl32.dll"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1");

    private static readonly delegate* unmanaged<int, uint*, void> GenTextures =
        (delegate* unmanaged<int, uint*, void>)NativeLibrary.GetExport(Library, "glGenTextures");

    private static readonly delegate* unmanaged<uint, uint, int, void> TexParameter =
        (delegate* unmanaged<uint, uint, int, void>)NativeLibrary.GetExport(Library, "glTexParameteri");

    private static readonly delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexImage =
        (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)NativeLibrary.GetExport(Library, "glTexImage2D");

    private static readonly delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexSubImage =
        (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)NativeLibrary.GetExport(Library, "glTexSubImage2D");

    /// <summary>The caller must clear it: new memory of the card holds anything.</summary>
    public static uint CreateTexture(int width, int height, int smallerCopies)
    {
        uint id;
        GenTextures(1, &id);
        Rlgl.EnableTexture(id);

        // First, so that the card makes room for all copies at once.
        TexParameter(Texture2D, MaxLevel, smallerCopies);
        TexParameter(Texture2D, MinFilter, LinearMipmapLinear);
        TexParameter(Texture2D, MagFilter, Linear);
        for (int copy = 0; copy <= smallerCopies; copy++)
        {
            TexImage(Texture2D, copy, Rgba8, width >> copy, height >> copy, 0, Rgba, UnsignedByte, null);
        }

        Rlgl.DisableTexture();
        return id;
    }

    public static void UpdateTexture(uint id, int copy, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        Rlgl.EnableTexture(id);
        fixed (byte* data = pixels)
        {
            TexSubImage(Texture2D, copy, x, y, width, height, Rgba, UnsignedByte, data);
        }

        Rlgl.DisableTexture();
    }
}
