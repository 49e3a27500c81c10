/*
 * Draws on the graphics card what a DrawList holds, and makes, fills and deletes the texture pages
 * that its commands name. The constructor compiles QuadShader and loads the index buffer that all
 * runs share, so the window's OpenGL context must be there first. Draw uploads the corners of the
 * whole list, then takes the commands in order: each sets its clip and its page, and DrawRun draws
 * its quads. The vertex buffer lives on between frames, but Upload may replace it, so Draw points
 * the attributes at it anew.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Brightloom.Desktop.Pictures;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Raylib_cs;
using Color = Brightloom.Engine.Drawing.Color;
using Screen = Brightloom.Engine.Drawing.Screen;

namespace Brightloom.Desktop.Rendering;

/// <summary>
/// Sends a whole draw list to the graphics card in one upload and draws it with one call for each run of rectangles.
/// </summary>
public sealed unsafe class RaylibRenderer : IRenderer, ITextures
{
    // The largest run that 16-bit corner numbers can address.
    private const int QuadsPerIndexBuffer = 65536 / 4;

    private readonly Screen screen;
    private readonly uint shader;
    private readonly int screenUniform;
    private readonly uint vertexArray;
    private uint vertexBuffer;
    /// <summary>
    /// Counted in vertices, not bytes or quads; Upload compares it with the list's length.
    /// </summary>
    private int capacity;

    /// <param name="screen">Its size maps pixels to the card's coordinates.</param>
    public RaylibRenderer(Screen screen)
    {
        this.screen = screen;
        Shader program = Raylib.LoadShaderFromMemory(QuadShader.Vertex, QuadShader.Fragment);
        shader = program.Id;
        screenUniform = Raylib.GetShaderLocation(program, "screen");
        vertexArray = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(vertexArray);
        // The vertex array must be enabled here, because it remembers the index buffer that
        // LoadIndices binds. Draw then gets the indices back just by enabling the array.
        Grow(4096);
        LoadIndices();
        Rlgl.DisableVertexArray();
    }

    public TexturePage Create(int width, int height)
    {
        uint id = OpenGl.CreateTexture(width, height, ITextures.SmallerCopies);
        for (int copy = 0; copy <= ITextures.SmallerCopies; copy++)
        {
            // Each copy has its own memory, so clearing the largest alone would leave the smaller
            // ones with random pixels.
            Blank(id, copy);
        }

        return new GpuPage(id, width, height);
    }

    public void Update(TexturePage page, int copy, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        // The card's function gets a bare pointer without a length, so a short span would make it
        // read past the end. A 16 x 8 area needs exactly 512 bytes.
        if (pixels.Length != width * height * 4)
        {
            throw new ArgumentException($"{pixels.Length} bytes don't fill {width} x {height} pixels of 4 bytes.");
        }

        OpenGl.UpdateTexture(((GpuPage)page).Id, copy, x, y, width, height, pixels);
    }

    public void Delete(TexturePage page) => Rlgl.UnloadTexture(((GpuPage)page).Id);

    public void Draw(DrawList list, Color background)
    {
        // The window's own size, not the design's: the card works in whole pixels.
        Rlgl.Viewport(0, 0, (int)screen.Pixels.X, (int)screen.Pixels.Y);
        Rlgl.ClearColor(background.R, background.G, background.B, 255);
        Rlgl.ClearScreenBuffers();
        if (list.QuadCount == 0)
        {
            return;
        }

        // Mirrored pictures turn their back to us. The blend mode comes first: changing it lets go of the shader.
        Rlgl.DisableBackfaceCulling();
        // Fits QuadShader, whose colours are already multiplied by their opacity; plain alpha
        // blending would multiply them twice and darken the edges.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.EnableShader(shader);
        Vector2 size = screen.Pixels;
        Rlgl.SetUniform(screenUniform, &size, (int)ShaderUniformDataType.Vec2, 1);
        Rlgl.EnableVertexArray(vertexArray);
        Upload(list.Vertices);
        Rlgl.ActiveTextureSlot(0);
        // No window of quads starts at -1, so the first run always sets the attribute pointers.
        // They may still point into a buffer that Upload has just replaced.
        int firstReachable = -1;
        foreach (DrawCommand command in list.Commands)
        {
            SetClip(command.Clip);
            Rlgl.EnableTexture(((GpuPage)command.Page).Id);
            DrawRun(command.FirstQuad, command.QuadCount, ref firstReachable);
        }

        // Clearing obeys the scissor too: a clip left on would limit the next frame's clear, and
        // the one in Blank.
        SetClip(null);
        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    /// <summary>New memory of the card holds anything. Clearing it there is quicker than sending it a blank picture.</summary>
    private static void Blank(uint texture, int copy)
    {
        uint target = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(target, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, copy);
        Rlgl.EnableFramebuffer(target);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableFramebuffer();
        // Only the framebuffer goes; the texture attached to it stays for the page.
        Rlgl.UnloadFramebuffer(target);
    }

    /// <summary>
    /// Splits each quad into the triangles 0-3-2 and 0-2-1, which share a diagonal. The pattern
    /// never changes, so it is sent once. The last quad, 16383, has the corners 65532 to 65535, the
    /// highest that a ushort holds.
    /// </summary>
    private static void LoadIndices()
    {
        var indices = new ushort[QuadsPerIndexBuffer * 6];
        for (int quad = 0; quad < QuadsPerIndexBuffer; quad++)
        {
            int corner = quad * 4;
            Span<ushort> triangles = indices.AsSpan(quad * 6, 6);
            triangles[0] = (ushort)corner;
            triangles[1] = (ushort)(corner + 3);
            triangles[2] = (ushort)(corner + 2);
            triangles[3] = (ushort)corner;
            triangles[4] = (ushort)(corner + 2);
            triangles[5] = (ushort)(corner + 1);
        }

        fixed (ushort* data = indices)
        {
            Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), false);
        }
    }

    private static void Attribute(uint index, int components, int type, bool normalized, int offset)
    {
        Rlgl.SetVertexAttribute(index, components, type, normalized, sizeof(Vertex), offset);
        Rlgl.EnableVertexAttribute(index);
    }

    /// <summary>
    /// Cuts a run where it crosses a multiple of 16384 quads. With first 16000 and count 1000, it
    /// draws 384 quads from index 96000, then moves the pointers to quad 16384 and draws the other
    /// 616 from index 0. firstReachable carries over between runs, so neighbours in the same window
    /// don't set the pointers again.
    /// </summary>
    private void DrawRun(int first, int count, ref int firstReachable)
    {
        while (count > 0)
        {
            int start = first / QuadsPerIndexBuffer * QuadsPerIndexBuffer;
            if (firstReachable != start)
            {
                firstReachable = start;
                ReadVerticesFrom(start);
            }

            int part = Math.Min(count, start + QuadsPerIndexBuffer - first);
            Rlgl.DrawVertexArrayElements((first - start) * 6, part * 6, null);
            first += part;
            count -= part;
        }
    }

    /// <summary>
    /// Makes index 0 mean the first corner of this quad. The buffer must be bound first, since each
    /// attribute remembers the buffer bound when it is set. The numbers 0 to 3 are the locations in
    /// QuadShader, and normalized bytes arrive there as 0 to 1.
    /// </summary>
    private void ReadVerticesFrom(int quad)
    {
        Rlgl.EnableVertexBuffer(vertexBuffer);
        int offset = quad * 4 * sizeof(Vertex);
        Attribute(0, 2, Rlgl.FLOAT, false, offset);
        Attribute(1, 2, Rlgl.FLOAT, false, offset + (int)Marshal.OffsetOf<Vertex>(nameof(Vertex.Uv)));
        Attribute(2, 4, Rlgl.UNSIGNED_BYTE, true, offset + (int)Marshal.OffsetOf<Vertex>(nameof(Vertex.Tint)));
        Attribute(3, 4, Rlgl.UNSIGNED_BYTE, true, offset + (int)Marshal.OffsetOf<Vertex>(nameof(Vertex.Flash)));
    }

    private void Upload(ReadOnlySpan<Vertex> vertices)
    {
        if (vertices.Length > capacity)
        {
            // Doubling leaves room for lists that grow little by little: 5000 vertices make a
            // buffer for 10000.
            Grow(vertices.Length * 2);
        }

        fixed (Vertex* data = vertices)
        {
            Rlgl.UpdateVertexBuffer(vertexBuffer, data, vertices.Length * sizeof(Vertex), 0);
        }
    }

    /// <summary>
    /// The old contents are lost, which does no harm as Upload writes the whole list afterwards.
    /// </summary>
    private void Grow(int vertices)
    {
        if (vertexBuffer != 0)
        {
            Rlgl.UnloadVertexBuffer(vertexBuffer);
        }

        capacity = vertices;
        vertexBuffer = Rlgl.LoadVertexBuffer(null, vertices * sizeof(Vertex), true);
    }

    private void SetClip(Rect? clip)
    {
        if (clip is { } shown)
        {
            int left = (int)MathF.Round(shown.X);
            int top = (int)MathF.Round(shown.Y);
            int right = (int)MathF.Round(shown.Right);
            int bottom = (int)MathF.Round(shown.Bottom);
            Rlgl.EnableScissorTest();
            // The card counts rows from the bottom, the clip from the top: in a window 800 high, a
            // clip from 100 to 300 starts at 500. Edges are rounded rather than sizes, so clips
            // that touch still do. An inside-out clip becomes empty, as OpenGL refuses negative
            // sizes.
            Rlgl.Scissor(left, (int)screen.Pixels.Y - bottom, Math.Max(0, right - left), Math.Max(0, bottom - top));
        }
        else
        {
            Rlgl.DisableScissorTest();
        }
    }
}
