/*
 * Checks how StageExperience turns added points into levels. Add stores points, Tick shows them
 * bit by bit, and a full level calls the processors one after another and waits for their tasks
 * before the next level begins. Processor writes its calls to the list told and returns a task
 * that the test controls, which lets a test hold a level open, fail it or end the run meanwhile.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Keystave.Modules;

namespace Brightloom.Vantra.Battle.Tests.Rules.Experience;

public sealed class StageExperienceTests
{
    private readonly List<string> told = [];

    /// <summary>
    /// The values fit Coefficient * (level^K - 1), rounded: 10 * (4 - 1) = 30 and 10 * (16 - 1) =
    /// 150. Halves go to the even number, so 12.5 gives 12 but 13.5 gives 14.
    /// </summary>
    [Theory]
    [InlineData(10, 2, 1, 0)]
    [InlineData(10, 2, 2, 30)]
    [InlineData(10, 2, 4, 150)]
    [InlineData(12.5f, 1, 2, 12)]
    [InlineData(13.5f, 1, 2, 14)]
    public void Each_level_needs_more_than_the_last(float coefficient, float k, int level, float needed) =>
        Assert.Equal(needed, new ExperienceConfig(Resources) { Coefficient = coefficient, K = k }.GetNeeded(level));

    [Fact]
    public void Experience_shows_step_by_step_and_what_is_left_over_counts_for_the_next_level()
    {
        StageExperience experience = Begin();
        experience.Add(100);
        // Level 2 needs 30 and a tick shows 0.9, or 3% of that: 33 ticks give 29.7. The next one
        // is cut off at 30, so that the new level starts at 0 and not at 0.6.
        Tick(experience, 33);
        Assert.Equal((1, 29.7f), (experience.Level, MathF.Round(experience.Value, 3)));
        Tick(experience, 1);
        Assert.Equal((2, 0), (experience.Level, experience.Value));

        // 70 of 80 are left, in steps of 2.4.
        Tick(experience, 100);
        Assert.Equal((2, 70), (experience.Level, MathF.Round(experience.Value, 3)));
    }

    [Fact]
    public void A_new_level_waits_for_everybody_in_their_order()
    {
        var choice = new TaskCompletionSource();
        StageExperience experience = Begin(new Processor(told, "choice", Priority.Simple, choice.Task), new Processor(told, "window", Priority.High));
        experience.Add(30);
        Tick(experience, 50);
        // These points arrive while the choice is open. They must neither be lost nor shown, so
        // the value stays at 30 until the task is done.
        experience.Add(10);
        Tick(experience, 50);
        Assert.Equal(["window 2", "choice 2"], told);
        Assert.Equal(30, experience.Value, 0.001);

        choice.SetResult();
        Tick(experience, 50);
        Assert.Equal(10, experience.Value, 0.001);
    }

    [Fact]
    public void A_choice_that_fails_costs_nobody_the_next_levels()
    {
        StageExperience experience = Begin(
            new Processor(told, "broken", Priority.High, Task.FromException(new InvalidOperationException())),
            new Processor(told, "choice", Priority.Simple));
        // Exactly two levels: 30 for the second and 80 for the third.
        experience.Add(110);
        Tick(experience, 100);
        Assert.Equal(["broken 2", "choice 2", "broken 3", "choice 3"], told);
    }

    [Fact]
    public void Nobody_is_asked_to_choose_after_the_end_of_the_run()
    {
        var celebration = new TaskCompletionSource();
        StageExperience experience = Begin(
            new Processor(told, "celebration", Priority.High, celebration.Task), new Processor(told, "choice", Priority.Simple));
        experience.Add(30);
        Tick(experience, 40);
        // The reset has to come before the result: the level-up that then resumes must notice it
        // and leave out the choice.
        experience.ResetStage();
        celebration.SetResult();
        Assert.Equal(["celebration 2"], told);
    }

    private static ResourceFiles Resources => Platform.Headless().Resources;

    private static StageExperience Begin(params ILevelUpdatedProcessor[] processors) =>
        new(new ExperienceConfig(Resources) { Coefficient = 10, K = 2 }, new StatModifiers(), processors);

    private static void Tick(StageExperience experience, int times)
    {
        for (int i = 0; i < times; i++)
        {
            experience.Tick();
        }
    }

    private sealed class Processor(List<string> told, string name, Priority priority, Task? answer = null) : ILevelUpdatedProcessor
    {
        public Priority Priority => priority;

        public Task OnLevelUp(int level)
        {
            told.Add($"{name} {level}");
            return answer ?? Task.CompletedTask;
        }
    }
}
