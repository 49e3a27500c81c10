using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;

namespace Brightloom.Bench.Samples;

/// <summary>Pictures that are painted into a <see cref="DrawList"/> like real ones, though no card holds them.</summary>
internal sealed class PagedPictures : IPictures
{
    private readonly Picture[] frames = new Picture[4];

    public PagedPictures()
    {
        var page = new Page();
        for (int i = 0; i < frames.Length; i++)
        {
            frames[i] = new Picture("frame", new Vector2(64));
            frames[i].Place(page, new Rect(0, 0, 1, 1));
        }
    }

    public Picture Get(string name) => frames[0];

    public Picture[] Frames(string name) => frames;

    public bool Has(string name) => true;

    private sealed class Page() : TexturePage(64, 64);
}
