/*
 * Checks the easing functions and the sampled curves, at known points and for smoothness in
 * between. Both must hold their end values when the time lies outside 0 to 1.
 */
using Brightloom.Engine.Motion;

namespace Brightloom.Engine.Tests.Motion;

public class CurveTests
{
    public static TheoryData<Ease> AllEasings => [.. Enum.GetValues<Ease>()];

    [Theory]
    [MemberData(nameof(AllEasings))]
    public void Every_easing_joins_start_and_goal_without_a_jump(Ease ease)
    {
        Assert.Equal(0, ease.At(-1));
        Assert.Equal(1, ease.At(2));
        float before = 0;
        for (int i = 0; i <= 1000; i++)
        {
            float now = ease.At(i / 1000f);
            // Leaves room for easings that swing beyond start or goal.
            Assert.InRange(now, -0.5f, 1.5f);
            // Starting from 0, a thousand small steps may each change the value by less than 0.05,
            // so a jump at the start or in the middle is caught.
            Assert.True(Math.Abs(now - before) < 0.05f, $"{ease} jumps from {before} to {now} at {i / 1000f}");
            before = now;
        }
    }

    [Theory]
    [InlineData(Ease.InQuad, 0.5f, 0.25f)]
    [InlineData(Ease.OutQuad, 0.5f, 0.75f)]
    [InlineData(Ease.InOutCubic, 0.25f, 0.0625f)]
    [InlineData(Ease.OutSine, 1 / 3f, 0.5f)]
    [InlineData(Ease.OutBounce, 4 / 11f, 1f)]
    public void Easings_have_their_known_values(Ease ease, float time, float value) => Assert.Equal(value, ease.At(time), 0.0001f);

    /// <summary>
    /// Five samples lie a quarter apart: 0.6 * 4 = 2.4, so the value is four tenths of the way from
    /// 3 to 4, which is 3.4. NaN gives the first sample.
    /// </summary>
    [Theory]
    [InlineData(-1, 1)]
    [InlineData(0, 1)]
    [InlineData(0.6f, 3.4f)]
    [InlineData(1, 5)]
    [InlineData(7, 5)]
    [InlineData(float.NaN, 1)]
    public void A_sampled_curve_runs_straight_between_samples_and_holds_its_ends(float time, float value) =>
        Assert.Equal(value, new Curve(1, 2, 3, 4, 5).At(time), 0.0001f);

    [Fact]
    public void A_curve_through_keys_turns_only_at_them()
    {
        Curve curve = Curve.Through((0, 0.8f), (0.5f, 1.1f), (1, 1));

        Assert.Equal((0.8f, 1), (curve.At(0), curve.Last));
        Assert.Equal(1.1f, curve.At(0.5f), 0.0001f);
        for (float time = 0; time <= 1; time += 0.01f)
        {
            // Up to the middle key the values lie between 0.8 and 1.1, after it between 1.1 and 1;
            // the small margins absorb rounding.
            Assert.InRange(curve.At(time), time < 0.5f ? 0.8f : 1 - 0.0001f, 1.1001f);
        }
    }

    /// <summary>
    /// Two keys at the same time count as out of order too.
    /// </summary>
    [Fact]
    public void A_curve_with_keys_out_of_order_is_refused() =>
        Assert.Throws<ArgumentException>(() => Curve.Through((0, 0), (0.5f, 1), (0.5f, 0)));
}
