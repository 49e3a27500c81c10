using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Drawing;

/// <summary>
/// All rectangles of one picture on the screen, in the order they are painted. It knows no graphics card: the platform
/// draws it, tests read it.
/// </summary>
public sealed class DrawList
{
    private readonly List<DrawCommand> commands = [];
    private Vertex[] vertices = new Vertex[4 * 64];
    private int quads;
    private TexturePage? page;
    private int firstOfRun;

    public ReadOnlySpan<DrawCommand> Commands
    {
        get
        {
            EndRun();
            return CollectionsMarshal.AsSpan(commands);
        }
    }

    /// <summary>Four corners for each rectangle: upper left, upper right, lower right, lower left.</summary>
    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, quads * 4);

    public int QuadCount => quads;

    /// <summary>What is drawn from now on shows only inside; in window pixels. Null shows everything.</summary>
    public Rect? Clip
    {
        get;
        set
        {
            if (field != value)
            {
                EndRun();
                field = value;
            }
        }
    }

    public void Clear()
    {
        commands.Clear();
        quads = 0;
        firstOfRun = 0;
        page = null;
        Clip = null;
    }

    /// <summary>Room for <paramref name="count"/> rectangles from one page; the caller fills all 4 x count corners.</summary>
    public Span<Vertex> Add(TexturePage from, int count)
    {
        if (!ReferenceEquals(page, from))
        {
            EndRun();
            page = from;
        }

        int start = quads * 4;
        if (start + (count * 4) > vertices.Length)
        {
            Array.Resize(ref vertices, Math.Max(vertices.Length * 2, start + (count * 4)));
        }

        quads += count;
        return vertices.AsSpan(start, count * 4);
    }

    /// <summary>Everything that another list holds, as it is.</summary>
    public void Add(DrawList other)
    {
        other.EndRun();
        foreach (DrawCommand command in other.commands)
        {
            Clip = command.Clip;
            other.Vertices.Slice(command.FirstQuad * 4, command.QuadCount * 4).CopyTo(Add(command.Page, command.QuadCount));
        }

        Clip = null;
    }

    /// <summary>A picture stretched over a rectangle, both in window pixels and moved by <paramref name="transform"/>.</summary>
    public void Add(Picture picture, Rect target, in Matrix3x2 transform, Color tint, Color flash = default) =>
        Add(picture, picture.Uv, target, transform, tint, flash);

    /// <summary>A part of a picture, given in page coordinates.</summary>
    public void Add(Picture picture, Rect uv, Rect target, in Matrix3x2 transform, Color tint, Color flash = default)
    {
        if (picture.Page is null)
        {
            return;
        }

        Span<Vertex> corners = Add(picture.Page, 1);
        var right = new Vector2(transform.M11, transform.M12) * target.Width;
        var down = new Vector2(transform.M21, transform.M22) * target.Height;
        Vector2 corner = Vector2.Transform(target.Position, transform);
        corners[0] = new Vertex { Position = corner, Uv = uv.Position, Tint = tint, Flash = flash };
        corners[1] = new Vertex { Position = corner + right, Uv = new Vector2(uv.Right, uv.Y), Tint = tint, Flash = flash };
        corners[2] = new Vertex { Position = corner + right + down, Uv = new Vector2(uv.Right, uv.Bottom), Tint = tint, Flash = flash };
        corners[3] = new Vertex { Position = corner + down, Uv = new Vector2(uv.X, uv.Bottom), Tint = tint, Flash = flash };
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void EndRun()
    {
        if (quads > firstOfRun)
        {
            commands.Add(new DrawCommand(page!, Clip, firstOfRun, quads - firstOfRun));
            firstOfRun = quads;
        }
    }
}
