using System.Numerics;
using System.Runtime.InteropServices;

namespace Brightloom.Engine.Drawing;

/// <summary>One corner of a drawn rectangle as the GPU reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    /// <summary>In pixels of the window, Y down.</summary>
    public Vector2 Position;

    public Vector2 Uv;

    /// <summary>Multiplies the picture.</summary>
    public Color Tint;

    /// <summary>Laid over the tinted picture within its shape by the share A: a white flash is white with A = 255.</summary>
    public Color Flash;
}
