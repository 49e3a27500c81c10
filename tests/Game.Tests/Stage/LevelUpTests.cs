/*
 * Checks what happens when the hero gains a level: the fight pauses, cards are offered, and the
 * choice or its absence decides how it goes on. Each test gets its own game, opened in a running
 * fight at the first use of Game. GainLevel fills the experience and plays on until the cards can
 * be there; the tests then tap cards, close windows or change the rules beforehand.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Input;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Rules.Experience;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Show.Cards;

namespace Brightloom.Vantra.Tests.Stage;

public sealed class LevelUpTests : IDisposable
{
    private TestGame Game => field ??= Open();

    private BattleRun Battle => Game.Resolve<BattleRun>();

    private IReadOnlyList<Skill> Owned => Game.Resolve<PlayerSkills>().Owned;

    private List<SkillCard> Cards => Game.Loop.Scenes.All<SkillCard>();

    public void Dispose() => Game.Dispose();

    [Fact]
    public void The_fight_stands_still_until_a_card_is_taken_and_goes_on_with_the_new_skill()
    {
        GainLevel();
        Assert.True(Battle.IsPaused);
        // Escape must not get the player out of the choice: a second later the three cards are
        // still there.
        Game.Press(Key.Escape);
        Game.Play(1);
        Assert.Equal(3, Cards.Count);
        int before = Owned.Sum(skill => skill.Level);

        Game.Tap(Cards[1]);
        Game.PlayUntil(() => !Battle.IsPaused);
        // One card is worth one level, whether it brings a new skill or raises an owned one, so
        // the sum grows by exactly 1 in both cases.
        Assert.Equal(before + 1, Owned.Sum(skill => skill.Level));

        // What the new skill brings is there already.
        var fighting = new List<Skill>();
        foreach (EntityRow row in Battle.World.With<SkillTag>())
        {
            fighting.Add(Battle.World.Of<SkillTag>()[row].Skill);
        }

        // Both sides are sorted, because the order of rows in the world need not be that in which
        // the skills were gained.
        Assert.Equal(Owned.Select(skill => skill.ToString()).Order(), fighting.Select(skill => skill.ToString()).Order());
    }

    [Fact]
    public void A_window_that_closes_without_a_choice_leaves_the_fight_going_and_the_next_level_in_reach()
    {
        GainLevel();
        Game.Resolve<IWindowCloser>().CloseAllWindows();
        Game.Play(1);
        Assert.False(Battle.IsPaused);
        // The hero still has just the skill he began with, so closing the window chose nothing for
        // him.
        Assert.Single(Owned);

        GainLevel();
        Assert.Equal(3, Cards.Count);
    }

    [Fact]
    public void Where_nothing_is_left_to_offer_the_fight_goes_on()
    {
        // The rules must be emptied before the level is gained, as the offer is drawn from them.
        // The level itself still counts and goes from 1 to 2.
        var rules = Game.Resolve<RuntimeSkillSelectorConfig>();
        (rules.AllowedSkills, rules.Boosters) = ([], []);
        GainLevel();
        Assert.False(Battle.IsPaused);
        Assert.Equal(2, Game.Resolve<StageExperience>().Level);
    }

    [Fact]
    public void Cards_tell_what_they_are_worth_to_this_hero()
    {
        foreach (string supply in SkillTypes.Supplies)
        {
            // They take no place from any skill.
            Game.Resolve<SkillsActivator>().Activate(new Skill(SkillTypes.NewSupply(supply, 10), 1));
        }

        // Set before the window opens, so that the cards are made with the hero's bonuses already
        // in place.
        Game.Resolve<HealBoosterValue>().Addition = 10;
        Game.Resolve<IWindowBuilder>().Open(new SkillSelectorWindow.Options([new(SkillTypes.Brick, 1), new(SkillTypes.HealBooster, 1)], []));
        Game.Play(1);
        Assert.True(Game.Shows("Masterpiece with"));
        Assert.True(Game.Shows("Heals 40% of your health. Careful, hot!"));
    }

    [Fact]
    public void The_player_may_rummage_once()
    {
        Game.Resolve<RuntimeSkillSelectorConfig>().CanRefresh = true;
        GainLevel();
        List<SkillCard> first = Cards;
        Game.Tap("Rummage again");
        Game.Play(1);
        // Three remain only if none of the first cards is among the new ones.
        Assert.Equal(3, Cards.Except(first).Count());
        Assert.False(Game.Shows("Rummage again"));
    }

    private static TestGame Open()
    {
        var game = new TestGame();
        game.WaitForLobby();
        game.Fight();
        return game;
    }

    private void GainLevel()
    {
        var experience = Game.Resolve<StageExperience>();
        // Adds just what is missing: with 30 of 100 it adds 70, which is one level and nothing
        // over.
        experience.Add(experience.MaxValue - experience.Value);
        Game.Play(2);
    }
}
