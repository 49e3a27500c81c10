/*
 * Buys quick rounds of earnings in a lobby whose clock is moved by hand, and checks tries, energy,
 * keyboard and gold. The constructor loads the player and then sets the limits and the income,
 * which the numbers in the tests rest on. One test calls the rounds directly, two go through the
 * window, and the last turns watch coins into gold.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.Tests.Time;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Rewards.Views;
using Brightloom.Vantra.Meta.Watch;
using Brightloom.Vantra.Style.Look;
using Brightloom.Vantra.Tools.Screens;
using Keystave.Commands;
using Keystave.Configuration;

namespace Brightloom.Vantra.Tests.Meta.Watch;

/// <summary>Two rounds a day for 15 energy each; 12 gold a minute, and 700 a round.</summary>
public sealed class QuickEarningsTests : IDisposable
{
    private readonly ManualTime device = new("2026-05-10 12:00");
    private readonly TestLobby lobby;

    public QuickEarningsTests()
    {
        lobby = new TestLobby(Platform.Headless() with { Time = device });
        lobby.Resolve<IExecutor>().LoadPlayer();
        // Two tries for energy and one more for an advert make three rounds a day.
        var limits = (WatchParamsConfig)lobby.Resolve<IWatchParamsConfig>();
        (limits.QuickEarningTries, limits.QuickEarningTriesForAds, limits.QuickEarningEnergyPrice) = (2, 1, 15);
        ((ICsvConfigFile)lobby.Resolve<IWatchConfig>()).Process(new WatchRecord { Episode = 1, GoldMin = 12, QuickGold = 700 });
    }

    private int Gold => (int)lobby.Resolve<IWallet>().GetAmountOf<SoftCurrency>();

    public void Dispose() => lobby.Dispose();

    [Fact]
    public async Task Each_day_has_its_rounds_for_energy_and_others_for_adverts()
    {
        IQuickEarnings rounds = lobby.Resolve<IQuickEarnings>();
        int told = 0;
        lobby.Resolve<IQuickEarningsEventsEmitter>().QuickEarningsCollected += _ => told++;
        int before = lobby.Resolve<IEnergy>().CurrentValue;
        var bought = new List<bool>();
        for (int i = 0; i < 3; i++)
        {
            // Awaited one after the other, so each attempt sees the tries that the one before has
            // left.
            bought.Add(await rounds.TryCollect(withAds: false));
        }

        Assert.Equal([true, true, false], bought);
        // Two rounds at 15 cost 30 energy. The refused third costs nothing and raises no event,
        // and the one try left is the one for an advert.
        Assert.Equal((30, 0, 1, 2), (before - lobby.Resolve<IEnergy>().CurrentValue, rounds.GetAmountOfTriesForEnergyLeft(), rounds.GetAmountOfTriesLeft(), told));

        // Goes just to the daily refresh, which brings back both kinds of tries, 2 + 1.
        device.Pass(lobby.Resolve<IRefreshTime>().TimeTillRefresh);
        Assert.Equal(3, rounds.GetAmountOfTriesLeft());
    }

    [Fact]
    public void Enter_leads_through_the_rewards_and_once_too_often_buys_no_other_round()
    {
        lobby.Resolve<IExecutor>().Execute<InstallStandaloneObjectsCommand>();
        QuickEarningsWindow window = lobby.Resolve<IWindowBuilder>().Open<QuickEarningsWindow>();
        lobby.Play(1);
        int before = lobby.Resolve<IEnergy>().CurrentValue;

        // Shows the price, pays it, and goes on, also after an arrow; the last one was meant for the rewards.
        foreach (Key key in (Key[])[Key.Enter, Key.Enter, Key.Up, Key.Enter, Key.Enter])
        {
            lobby.Press(key);
            lobby.Play(3);
        }

        Assert.True(window.IsOpened);
        // The keyboard is back on the button that buys, so one more Enter would pay; the cast also
        // fails if it is on nothing.
        Assert.Equal(ButtonTone.Call, ((ActionButton)lobby.Loop.Ui.ButtonOfKeyboard!).Tone);
        // One round at 15 for five keys: the last Enter has not bought a second.
        Assert.Equal(15, before - lobby.Resolve<IEnergy>().CurrentValue);
    }

    [Fact]
    public void Who_is_too_tired_is_offered_energy_and_comes_back_to_the_round()
    {
        // Spends all there is, so the 15 for a round cannot be paid; the assertion makes sure that
        // it was really spent.
        Assert.True(lobby.Resolve<IEnergy>().TrySpend(lobby.Resolve<IEnergy>().CurrentValue));
        QuickEarningsWindow window = lobby.Resolve<IWindowBuilder>().Open<QuickEarningsWindow>();
        lobby.Play(1);
        window.Object.FindBelow<ActionButton>().Single(button => button.Tone == ButtonTone.Call).Click();
        lobby.Play(1);
        // The window gives way to the offer of energy and returns when that is closed.
        Assert.False(window.IsShown);

        lobby.Resolve<IWindowCloser>().CloseWindow<PurchaseEnergyWindow>();
        lobby.Play(1);

        // The player is back at the round without having been given any gold for the attempt.
        Assert.Equal((true, 0), (window.IsOpened, Gold));
    }

    [Fact]
    public void A_watch_coin_is_given_as_an_hour_of_gold()
    {
        // Three coins are three hours: 3 * 60 minutes * 12 gold = 2160.
        Reward coins = lobby.Resolve<IRewardConfigFactory>().Create("Currency", "watch_coin", "3")!.CreateReward();

        lobby.Resolve<IRewarder>().GiveReward(coins, RewardGivingOptions.Silent, new RewardsMetadata());

        // The coins are changed into gold as they are given, so none of them stays in the wallet.
        Assert.Equal((2160, 0), (Gold, (int)lobby.Resolve<IWallet>().GetAmountOf<WatchCoin>()));
        // The info names the gold for a single coin, 60 * 12 = 720, and not for all three.
        Assert.Equal(["720"], lobby.Resolve<IRewardInfoProvider>().GetInfoFor(coins)!.ExtraParams);
        // The icon is only a name in the view model; this makes sure that there is a picture for
        // it.
        Assert.True(lobby.Loop.Platform.Resources.Has($"Art/{lobby.Resolve<IRewardViewModelProvider>().GetViewModelFor(coins).Icon}.svg"));
    }
}
