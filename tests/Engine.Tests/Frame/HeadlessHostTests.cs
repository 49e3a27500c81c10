/*
 * Checks both ways in which a headless run ends: the game closes itself, or its time runs out.
 * Handlers on the loop count steps and note when Closing is raised.
 */
using Brightloom.Engine.Frame;

namespace Brightloom.Engine.Tests.Frame;

public sealed class HeadlessHostTests
{
    private readonly GameLoop loop = new(Platform.Headless());

    [Fact]
    public void A_game_that_closes_itself_runs_that_step_to_its_end_and_no_other()
    {
        using var log = new LogLines();
        bool saved = false;
        int worldSteps = 0;
        // Comes first on purpose: its exception must be logged and must not keep the next handler
        // from saving.
        loop.App.Closing += () => throw new InvalidOperationException("a bad goodbye");
        loop.App.Closing += () => saved = true;
        loop.Ticking += clock =>
        {
            if (clock.Step == 10)
            {
                loop.App.Close();
            }
        };
        loop.Simulating += _ => worldSteps++;

        HeadlessHost.Run(loop, 60);

        Assert.Equal((true, 10), (saved, worldSteps));
        Assert.Single(log.With("a bad goodbye"));
    }

    [Fact]
    public void A_game_whose_time_is_over_gets_one_more_step_to_close()
    {
        long closedAfter = 0;
        loop.App.Closing += () => closedAfter = loop.Clock.Step;

        HeadlessHost.Run(loop, 0.5);

        // Half a second is 30 steps; Closing is raised then, and one last step brings the clock to
        // 31.
        Assert.Equal((30, 31), (closedAfter, loop.Clock.Step));
    }
}
