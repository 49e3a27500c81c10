/*
 * Plays the wheel of fortune that a skill box opens during a fight, and checks that each box pays
 * out one win however its wheel ends. The first use of Game builds a game, steps it into a fight
 * and narrows the wheel to a single variant, so that results can be compared as exact numbers.
 * Tests drop boxes through DropsHandler, step the loop by hand, then read the level of Dart, the
 * gold and the pause. A fight starts at level 1 with no gold, so one win reads (2, 10) and two
 * read (3, 20).
 */
using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Input;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Deaths;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Experience;
using Brightloom.Vantra.Battle.Rules.Player;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Rules.Wheels;
using Brightloom.Vantra.Battle.Show.Cards;
using Brightloom.Vantra.Battle.Show.Wheels;
using Brightloom.Vantra.Stage;

namespace Brightloom.Vantra.Tests.Stage;

public sealed class WheelTests : IDisposable
{
    /// <summary>
    /// Built on first use, inside the test, because the game has to live on the thread that the
    /// test ends on.
    /// </summary>
    private TestGame Game => field ??= Open();

    private bool IsPaused => Game.Resolve<BattleRun>().IsPaused;

    private float Gold => Game.Resolve<PlayerGold>().Value;

    private int Level => Game.Resolve<PlayerSkills>().LevelOf(SkillTypes.Dart);

    public void Dispose() => Game.Dispose();

    [Theory]
    [InlineData(2)]
    [InlineData(7)]
    [InlineData(40)]
    public void However_fast_the_fingers_two_boxes_give_two_wins(int stepsBetweenTaps)
    {
        OpenBoxes(2);
        Game.Play(0.5);
        Assert.Single(Game.Loop.Scenes.All<WheelWindow>());
        Assert.True(IsPaused);
        // Runs until the pause is over and no wheel is left, for 3600 steps at most, so a pause
        // that never ends fails below and doesn't hang.
        for (int i = 0; i < 60 * 60 && (IsPaused || Game.Loop.Scenes.All<WheelWindow>().Count > 0); i++)
        {
            // Tap makes a step of its own, so with 2 the finger comes down on every third step.
            if (i % stepsBetweenTaps == 0)
            {
                Tap();
            }

            Game.Loop.Step();
        }

        Assert.False(IsPaused);
        Assert.Equal((3, 20), (Level, Gold));
    }

    [Fact]
    public void A_new_level_waits_for_the_wheel_which_the_back_key_turns_as_well()
    {
        OpenBoxes(1);
        var experience = Game.Resolve<StageExperience>();
        // The level-up has to get a task that is still pending while the wheel is open.
        Assert.True(Game.Resolve<WheelTurns>().OnLevelUp(2) is { IsCompleted: false });
        experience.Add(experience.MaxValue);
        for (int i = 0; i < 40; i++)
        {
            experience.Tick();
        }

        Game.Play(1);
        Assert.Equal(2, experience.Level);
        Assert.Empty(Game.Loop.Scenes.All<SkillSelectorWindow>());
        for (int i = 0; i < 4; i++)
        {
            Game.Press(Key.Escape);
            Game.Play(0.5);
        }

        Game.PlayUntil(() => Game.Loop.Scenes.All<SkillSelectorWindow>().Count > 0);
        Assert.Empty(Game.Loop.Scenes.All<WheelWindow>());
        Assert.True(IsPaused);
        Assert.Equal((2, 10), (Level, Gold));
    }

    [Fact]
    public void A_wheel_that_is_closed_from_outside_has_given_its_win()
    {
        OpenBoxes(1);
        Game.Play(0.5);
        Game.Resolve<IWindowCloser>().CloseAllWindows();
        Game.PlayUntil(() => !IsPaused);
        Assert.Equal((2, 10), (Level, Gold));
    }

    [Fact]
    public void A_hero_who_falls_on_a_box_gets_what_is_in_it_before_all_is_over()
    {
        World world = Game.Resolve<World>();
        // The box drops at the very moment the game is lost, so the defeat window must wait for
        // its wheel.
        world.Systems.Get<CheckPlayerIsAliveSystem>().GameOver += () => OpenBoxes(1);
        world.Add(world.Of<PlayerTag>().Only(), default(DestroyEntityTag));
        Game.Play(5);
        Assert.Empty(Game.Loop.Scenes.All<DefeatPopUp>());
        Game.Resolve<IWindowCloser>().CloseAllWindows();
        Game.PlayUntil(() => Game.Loop.Scenes.All<DefeatPopUp>().Count > 0);
        Assert.Equal((2, 10), (Level, Gold));
    }

    [Fact]
    public void Who_leaves_in_the_middle_of_it_comes_home_safely()
    {
        OpenBoxes(2);
        Game.Play(1);
        Game.Resolve<IStageFlow>().AbortLevel();
        Game.WaitForLobby();
        Assert.Empty(Game.Loop.Scenes.All<WheelWindow>());
    }

    /// <summary>
    /// The bounds 10 and 10 leave nothing to chance: each win brings exactly 10 gold.
    /// </summary>
    private static TestGame Open()
    {
        var game = new TestGame();
        game.WaitForLobby();
        game.Fight();
        ((WheelOfFortuneConfig)game.Resolve<IWheelOfFortuneConfig>()).Variants = [new SpinVariant(1, 1, new MinMaxValue(10, 10))];
        return game;
    }

    private void OpenBoxes(int count)
    {
        for (int i = 0; i < count; i++)
        {
            Game.Resolve<DropsHandler>().Process(new SkillBoxDroppable());
        }
    }

    /// <summary>
    /// Quicker than the tap of TestGame: one step between down and up, and the release waits for
    /// the caller's next step.
    /// </summary>
    private void Tap()
    {
        Vector2 middle = Game.Loop.Screen.Pixels / 2;
        Game.Loop.Input.PointerDown(middle);
        Game.Loop.Step();
        Game.Loop.Input.PointerUp(middle);
    }
}
