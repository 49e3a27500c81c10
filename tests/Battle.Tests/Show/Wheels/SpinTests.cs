/*
 * Plans spins of a wheel for several sizes and wins and checks the rules that each plan must keep.
 */
using Brightloom.Vantra.Battle.Show.Wheels;

namespace Brightloom.Vantra.Battle.Tests.Show.Wheels;

public class SpinTests
{
    [Theory]
    [InlineData(12, new[] { 0 })]
    [InlineData(12, new[] { 11 })]
    [InlineData(10, new[] { 4 })]
    [InlineData(12, new[] { 7, 2, 9 })]
    [InlineData(4, new[] { 3, 0, 1 })]
    [InlineData(12, new[] { 0, 1, 2, 3, 11 })]
    [InlineData(5, new[] { 4, 3, 2, 1, 0 })]
    [InlineData(1, new[] { 0 })]
    public void The_light_slows_down_and_stays_once_on_each_win_the_last_one_at_the_end(int count, int[] won)
    {
        IReadOnlyList<SpinStep> steps = Spin.Plan(count, won);
        Assert.Equal(steps.OrderBy(step => step.Time), steps);
        Assert.All(steps, step => Assert.InRange(step.Position, 0, count - 1));
        // Wins are collected by position, not in the order given: 7, 2, 9 is collected as 2, 7, 9,
        // so the plan ends on the highest.
        Assert.Equal(won.Order(), steps.Where(step => step.Light == SpinLight.Collect).Select(step => step.Position));
        Assert.Equal(won.Max(), steps[^1].Position);
        // Wheels with fewer than 10 places may end sooner than 2.
        Assert.InRange(steps[^1].Time, count < 10 ? 0 : 2, 7);
    }
}
