/*
 * Checks which frame a clip shows over one second, looping or holding its last frame, with and
 * without an offset.
 */
using Brightloom.Engine.Motion;

namespace Brightloom.Engine.Tests.Motion;

public class FrameClipTests
{
    [Theory]
    [InlineData(true, 0, "0011220011")]
    [InlineData(false, 0, "0011222222")]
    [InlineData(true, 0.3f, "1220011220")]
    [InlineData(true, -0.2f, "2200112200")]
    public void A_clip_shows_the_frame_of_each_moment(bool loops, float offset, string everyTenthOfASecond)
    {
        var clip = new FrameClip(3, 0.2f, loops, offset);
        // The extra 0.01 keeps each moment off the border between two frames, where rounding would
        // decide.
        Assert.Equal(everyTenthOfASecond, string.Concat(Enumerable.Range(0, 10).Select(i => clip.At((i / 10.0) + 0.01))));
    }
}
