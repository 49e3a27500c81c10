using System.Numerics;

namespace Brightloom.Engine.Drawing;

/// <summary>Has every picture, each an empty square: for games and tests that nobody looks at.</summary>
public sealed class BlankPictures : IPictures
{
    private readonly Dictionary<string, Picture[]> pictures = [];

    public Picture Get(string name) => Frames(name)[0];

    public Picture[] Frames(string name)
    {
        if (!pictures.TryGetValue(name, out Picture[]? frames))
        {
            frames = [new Picture(name, new Vector2(64))];
            pictures.Add(name, frames);
        }

        return frames;
    }
}
