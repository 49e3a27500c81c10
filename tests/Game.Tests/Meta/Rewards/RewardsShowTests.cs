/*
 * Plays the visible side of a grant in a lobby with a real canvas: the full-screen panel, the
 * flight to a counter, the bubble that explains a reward and the order of windows. Tests advance
 * time with Play and act with Press, Tap or Click, then look at the scene and the wallet. The
 * counter that Open attaches decides which rewards have somewhere to fly to.
 */
using System.Numerics;
using Brightloom.Engine.Input;
using Brightloom.Engine.Ui;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Rewards.Presentation;
using Brightloom.Vantra.Meta.Rewards.Views;
using Brightloom.Vantra.Style.Look;
using Brightloom.Vantra.Tools.Screens;
using Keystave.Commands;

namespace Brightloom.Vantra.Tests.Meta.Rewards;

public sealed class RewardsShowTests
{
    private readonly CurrencyPackReward gold = new(new CurrencyPackSummary(CurrencyExt.Of<SoftCurrency>(100)));

    /// <summary>
    /// Opened on first use and then kept, so every access within one test reaches the same lobby.
    /// </summary>
    private TestLobby Lobby => field ??= Open();

    [Fact]
    public void The_player_sees_all_rewards_before_they_go_on_and_then_gets_them()
    {
        IRewardGivingHandle grant = Lobby.Resolve<IRewarder>().GiveRewards([gold, gold, gold], RewardGivingOptions.FullScreen, new RewardsMetadata());
        Lobby.Play(0.3);
        // Pressed while the rewards are still appearing, this must not dismiss the panel: two
        // seconds later it is still there with all three views, and nothing has been paid. Only
        // the next press goes on, and 3 × 100 gold arrives.
        Lobby.Press(Key.Escape);
        Lobby.Play(2);
        Assert.Equal(3, Assert.Single(Lobby.Loop.Scenes.All<RewardsPanel>()).Views.Count);
        Assert.Equal(0, Gold);

        Lobby.Press(Key.Escape);
        Lobby.Play(3);
        Assert.True(grant.WhenRewardsGiven().IsCompletedSuccessfully);
        Assert.Equal(300, Gold);
        Assert.False(Lobby.Resolve<ICurrentWindowsChecker>().IsAnyOpened());
    }

    [Theory]
    [InlineData("all arrive")]
    [InlineData("all windows close")]
    [InlineData("the scene ends")]
    public void Each_reward_is_given_once_however_its_flight_ends(string end)
    {
        List<Reward> given = [];
        // Gold can fly. Shapeless has a goal but no look, and Uncounted has no goal, so neither
        // can. The same gold instance appears twice to check that it is given twice.
        Reward[] rewards = [gold, new Shapeless(), gold, new Uncounted()];
        Task flight = Lobby.Resolve<IRewardsAnimator>().Animate(rewards, _ => new Vector2(500, 900), given.Add);
        Lobby.Play(0.5);
        // What cannot fly has been given by now, while both gold packs are still in the air.
        Assert.Equal([new Shapeless(), new Uncounted()], given);

        // "all arrive" matches no case on purpose: nothing interrupts the flight.
        switch (end)
        {
            case "all windows close":
                Lobby.Resolve<IWindowCloser>().CloseAllWindows();
                break;
            case "the scene ends":
                Lobby.Scene.Destroy();
                break;
        }

        // Two seconds let the flight finish. After an interruption 0.1 must be enough, because the
        // remaining gold is due at once and not when it would have landed.
        Lobby.Play(end == "all arrive" ? 2 : 0.1);
        Assert.Equal([new Shapeless(), new Uncounted(), gold, gold], given);
        Assert.True(flight.IsCompletedSuccessfully);
        Assert.False(Lobby.Resolve<ICurrentWindowsChecker>().IsAnyOpened());
    }

    [Fact]
    public void A_tap_tells_what_a_reward_is()
    {
        var panel = new RewardsPanel();
        Lobby.Scene.Attach(new Canvas(Lobby.Loop.Ui) { Logic = [panel] });
        // The task is not awaited. Without animation the views must exist as soon as the call
        // returns, since the next statement clicks the first one.
        _ = panel.InitWith([gold], animate: false);

        panel.Views[0].Click();

        Bubble bubble = Assert.Single(Lobby.Loop.Scenes.All<Bubble>());
        Assert.Equal("Gold", bubble.Title);
        Assert.StartsWith("Brass buttons", bubble.Text);
    }

    [Fact]
    public void A_tap_on_a_piece_of_equipment_goes_on_like_one_beside_it()
    {
        Lobby.Resolve<IRewarder>().GiveRewards([new EquipmentReward("norm.sh.001")], RewardGivingOptions.FullScreen, new RewardsMetadata());
        Lobby.Play(2);
        // A tap at a position, unlike Click on a view, goes to whatever lies there. The equipment
        // must not swallow it, so the panel closes.
        Lobby.Tap(Assert.Single(Lobby.Loop.Scenes.All<RewardsPanel>()).Views[0].BoundsOnCanvas().Center);
        Lobby.Play(2);
        Assert.False(Lobby.Resolve<ICurrentWindowsChecker>().IsAnyOpened());
    }

    [Fact]
    public void A_surprise_comes_last_also_after_a_new_level_and_with_its_name()
    {
        Lobby.Resolve<IExecutor>().LoadPlayer();
        Lobby.Scene.Attach(new Canvas(Lobby.Loop.Ui) { Content = [new PlayerLevelIndicator()] });
        // The equipment is listed first but must be shown last. The experience of 225 is enough
        // for a new level, whose window comes in between.
        IRewardGivingHandle grant = Lobby.Resolve<IRewarder>()
            .GiveRewards([new EquipmentReward("good.wp.001"), gold, new ExperienceReward(225)], RewardGivingOptions.Animated, new RewardsMetadata());
        Lobby.Play(4);
        // Gold is already paid while the level window is open; only the equipment is outstanding.
        Assert.Equal(100, Gold);
        Assert.True(Lobby.Resolve<IOpenWindowGetter>().TryGet(out LevelUpWindow? level) && level.IsOpened);

        Lobby.Press(Key.Escape);
        Lobby.Play(2);
        Assert.True(Lobby.Shows("Throwing Needle"));
        // Showing the item is not yet giving it. The grant is complete only after the player goes
        // on.
        Assert.False(grant.WhenRewardsGiven().IsCompleted);

        Lobby.Press(Key.Escape);
        Lobby.Play(2);
        Assert.True(grant.WhenRewardsGiven().IsCompletedSuccessfully);
    }

    private static TestLobby Open()
    {
        var lobby = new TestLobby();
        // The purse carries goals for soft currency and Shapeless. Giving Uncounted a goal here
        // would take away the case it stands for.
        lobby.Scene.Attach(new Canvas(lobby.Loop.Ui)
        {
            Content = [new Purse("Ui/gold", "") { Logic = [new CurrencyPackRewardGoal(SoftCurrency.Instance), new ShapelessGoal()] }],
        });
        lobby.Loop.Step();
        return lobby;
    }

    /// <summary>
    /// The balance in the wallet, as opposed to the field gold, which is the reward of 100.
    /// </summary>
    private double Gold => Lobby.Resolve<IWallet>().GetAmountOf(SoftCurrency.Instance);

    /// <summary>Nobody knows how it looks.</summary>
    private sealed record Shapeless : Reward
    {
        public override RewardConfig CreateConfig() => throw new NotSupportedException();
    }

    /// <summary>
    /// Gives Shapeless a place to fly to, so that its missing look is the only reason it cannot.
    /// </summary>
    private sealed class ShapelessGoal : TypedRewardGoal<Shapeless>;

    /// <summary>It has no counter on the screen.</summary>
    private sealed record Uncounted : Reward
    {
        public override RewardConfig CreateConfig() => throw new NotSupportedException();
    }
}
