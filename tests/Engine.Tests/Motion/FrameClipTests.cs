using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;

namespace Brightloom.Engine.Tests.Motion;

public class FrameClipTests
{
    private static readonly Picture[] Frames = [.. "abc".Select(name => new Picture($"{name}", Vector2.One))];

    [Theory]
    [InlineData(true, 0, "aabbccaabb")]
    [InlineData(false, 0, "aabbcccccc")]
    [InlineData(true, 0.3f, "bccaabbcca")]
    [InlineData(true, -0.2f, "ccaabbccaa")]
    public void A_clip_shows_the_frame_of_each_moment(bool loops, float offset, string everyTenthOfASecond)
    {
        var clip = new FrameClip(Frames, 0.2f, loops, offset);
        Assert.Equal(everyTenthOfASecond, string.Concat(Enumerable.Range(0, 10).Select(i => clip.At((i / 10.0) + 0.01).Name)));
    }
}
