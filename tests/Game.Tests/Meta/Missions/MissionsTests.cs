/*
 * Checks the notice board through its window: by taps after real victories, by the Enter key and
 * by the developers' shortcut. The tests open or tap the window, play some time so that it can
 * settle, and find cards and buttons in the running scenes. The rewards are then read from the
 * wallet or from the quests behind the cards.
 */
using Brightloom.Engine.Input;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Missions;
using Brightloom.Vantra.Meta.Missions.Views;
using Brightloom.Vantra.Style.Look;
using Keystave;

namespace Brightloom.Vantra.Tests.Meta.Missions;

public sealed class MissionsTests
{
    [Fact]
    public void Nights_that_were_played_fill_the_notice_board_and_what_they_have_earned_opens_a_chest()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        // The way to the board is missing for a new player and must have appeared after the three
        // victories.
        Assert.Null(game.Loop.Scenes.First<Landmark<QuestsWindow>>());
        for (int i = 0; i < 3; i++)
        {
            game.Win();
        }

        game.Tap(game.Loop.Scenes.First<Landmark<QuestsWindow>>()!);
        game.Play(0.5);
        game.Tap(CardOf("Play 3 nights").FindBelow<ActionButton>()[0]);

        // One tap too many, on what has come to the place of the card.
        CardOf("Weave a row on the loom").FindBelow<ActionButton>()[0].Click();
        game.Play(2);
        // Read after the card has paid, so that the 200 below are the chest's own.
        int gold = Gold();
        game.Tap(game.Loop.Scenes.First<MissionChestView>()!.FindBelow<Button>()[0]);
        game.SeeAll();

        Assert.Equal(gold + 200, Gold());

        // Searches anew at each call, because the cards change places after a claim, and throws
        // unless exactly one card has the text.
        QuestView CardOf(string text) => game.Loop.Scenes.All<QuestView>().Single(card => card.Quest.Text == text);

        int Gold() => (int)game.Resolve<IWallet>().GetAmountOf<SoftCurrency>();
    }

    [Fact]
    public void Enter_collects_one_reward_after_the_other()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        game.Resolve<IWindowBuilder>().Open<QuestsWindow>();
        game.Play(1);
        Quest[] earned = [.. game.Loop.Scenes.All<QuestView>().Where(card => card.IsActive).Select(card => card.Quest).Take(3)];
        // Adds just what is missing, so a quest at 1 of 3 gets 2 and ends on its target.
        Array.ForEach(earned, quest => quest.Add(quest.TargetValue - quest.CurrentValue));
        // Runs once more than there are rewards, so that with three quests the fourth Enter finds
        // none of them left.
        for (int i = 0; i <= earned.Length; i++)
        {
            game.Press(Key.Enter);
            game.Play(0.5);
        }

        Assert.All(earned, quest => Assert.True(quest.IsClaimedAllRewards));
    }

    [Fact]
    public void Only_developers_complete_a_quest_with_a_tap()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        game.Resolve<IWindowBuilder>().Open<QuestsWindow>();
        game.Play(1);
        Assert.Empty(Shortcuts());

        var feature = game.Resolve<IFeatureSet>().GetFeature<DebugQuestsFeature>()!;
        feature.SetSuspendedTo(false);
        // The card is found before the click, so its quest can be asked even if the click
        // rearranges the board.
        QuestView card = Shortcuts()[^1].Object.FindAbove<QuestView>()!;
        ((ActionButton)Shortcuts()[^1].Object).Click();
        Assert.True(card.Quest.HasNotClaimedReward);

        feature.SetSuspendedTo(true);
        Assert.Empty(Shortcuts());

        // Asks the scenes at each call, so the same name gives the shortcuts before, during and
        // after the feature is on.
        List<DebugQuestElements> Shortcuts() => game.Loop.Scenes.All<DebugQuestElements>();
    }
}
