/*
 * Checks that uneven picture times turn into a steady sixty steps a second, and that a long halt
 * isn't made up for.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Tests.Frame;

public sealed class StepTimerTests
{
    [Theory]
    [InlineData(60, 1, 1)]
    [InlineData(59.94, 1, 1)]
    [InlineData(120, 0, 1)]
    [InlineData(144, 0, 1)]
    [InlineData(30, 2, 2)]
    [InlineData(25, 2, 3)]
    public void Every_display_gets_sixty_even_steps_a_second(double hertz, int fewest, int most)
    {
        var timer = new StepTimer();
        var rng = new Rng(7);
        double lateness = 0;
        int total = 0;
        for (int picture = 0; picture < 20 * hertz; picture++)
        {
            double late = rng.NextFloat(0f, 0.0008f);
            // Only the change in lateness is passed on, so the jitter doesn't add up and twenty
            // seconds stay near 1200 steps.
            int steps = timer.Advance((1 / hertz) + late - lateness);
            lateness = late;
            total += steps;
            Assert.InRange(steps, fewest, most);
        }

        Assert.InRange(total, 1198, 1202);
    }

    [Fact]
    public void After_a_long_halt_the_game_goes_on_instead_of_racing()
    {
        var timer = new StepTimer();

        // Five seconds would be 300 steps; three are given and the rest is forgotten.
        Assert.Equal([3, 1, 1, 1], new[] { 5, 1 / 60.0, 1 / 60.0, 1 / 60.0 }.Select(timer.Advance));
    }
}
