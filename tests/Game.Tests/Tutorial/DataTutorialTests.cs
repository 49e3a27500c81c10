/*
 * Runs tutorials that are described by data in a whole test game, two started by a console line
 * and one read from inline JSON and handed to the tutor. The class is itself the console's output:
 * Type passes it to the executor, WriteError collects the complaints, and a typed line must leave
 * none behind. The game is opened by the first access to Game and closed by Dispose after each
 * test.
 */
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Battle.Rules.Experience;
using Brightloom.Vantra.Battle.Show.Cards;
using Brightloom.Vantra.Meta.Growth;
using Keystave;

namespace Brightloom.Vantra.Tests.Tutorial;

/// <summary>A developer tries the tutorials that are data.</summary>
public sealed class DataTutorialTests : IConsoleOutput, IDisposable
{
    private readonly List<string> errors = [];

    private TestGame Game => field ??= Open();

    public void Dispose() => Game.Dispose();

    [Fact]
    public void One_at_a_time_leads_the_player_through_the_lobby()
    {
        Type("tutorial loom");
        Game.Play(1);
        // The same line comes again while the first run should still show its window; Single below
        // demands that no second window joins it.
        Type("tutorial loom");
        Game.Play(1);

        TutorialFocusWindow focus = Assert.Single(Game.Loop.Scenes.All<TutorialFocusWindow>());
        // The hole in the dimmer is the spot left free for the player, so a tap on its centre does
        // what the tutorial asks.
        Game.Tap(focus.Object.FindBelow<Dimmer>()[0].Hole!.Value.Center);
        Game.Play(1);
        Assert.Empty(Game.Loop.Scenes.All<TutorialFocusWindow>());
        Assert.NotNull(Game.Loop.Scenes.First<EvolveTab>());
    }

    [Fact]
    public void One_decides_what_the_hero_can_learn_in_this_night()
    {
        Game.Fight();
        Type("tutorial needles");
        var experience = Game.Resolve<StageExperience>();
        // Adds just what is missing: with 3 of 10 collected it would add 7 and fill the bar.
        experience.Add(experience.MaxValue - experience.Value);
        Game.Play(2);

        Assert.Equal(2, Game.Loop.Scenes.All<SkillCard>().Count);
        Assert.True(Game.Shows("Throwing Needle") && Game.Shows("Circling Scissors"));
    }

    [Fact]
    public void One_waits_until_the_player_is_back_in_the_lobby()
    {
        Game.Fight();
        Task run = Game.Resolve<ITutor>().Perform(AssetTutorial.Read(
            """{ "id": "home", "steps": [{ "id": "wait", "actions": [{ "type": "back_to_lobby" }] }] }"""));
        Game.Play(1);
        // The fight is still on, so the only step must keep the task open until GoHome below.
        Assert.False(run.IsCompleted);

        Game.GoHome();
        Game.WaitForLobby();
        Game.Play(0.5);
        Assert.True(run.IsCompleted);
    }

    void IConsoleOutput.WriteError(string message) => errors.Add(message);

    void IConsoleOutput.WriteSuccess(string message)
    {
    }

    void IConsoleOutput.Write(string message)
    {
    }

    private static TestGame Open()
    {
        var game = new TestGame();
        game.WaitForLobby();
        game.Play(1);
        // The suspension is lifted only after the lobby has been up for a second.
        game.Resolve<IFeatureSet>().GetFeature<TutorialFeature>()!.SetSuspendedTo(false);
        return game;
    }

    private void Type(string line)
    {
        Game.Resolve<IConsoleExecutor>().Execute(line, this);
        Assert.Empty(errors);
    }
}
