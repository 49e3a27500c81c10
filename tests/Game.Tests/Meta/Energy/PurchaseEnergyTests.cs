/*
 * Buys energy three times through the real window, with gems for all purchases but prices for just
 * two. Each round opens the window, clicks its one button, lets the game play on and notes gems
 * and energy. The third round has to be refused and change nothing.
 */
using Brightloom.Framework.UI;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Prices;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Rewards.Presentation;
using Brightloom.Vantra.Style.Dialogs;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Tests.Meta.Energy;

public sealed class PurchaseEnergyTests
{
    [Fact]
    public void Energy_gets_dearer_with_each_purchase_until_there_is_none_left_today()
    {
        var game = new TestLobby();
        var config = (EnergyConfig)game.Resolve<IEnergyConfig>();
        config.PurchaseAmount = 30;
        // One price for each purchase of the day: 100 gems go to 80, then to 30. The third try
        // fails for want of a price.
        config.PurchasePrices = [Gems(20), Gems(50)];
        IWallet wallet = game.Resolve<IWallet>();
        wallet.Add(CurrencyExt.Of<HardCurrency>(100), ResourceOrigin.Free);

        var seen = new List<string>();
        for (int i = 0; i < 3; i++)
        {
            PurchaseEnergyWindow window = game.Resolve<IWindowBuilder>().Open<PurchaseEnergyWindow>();
            game.Play(0.5);
            PurchaseEnergyView offer = Assert.Single(game.Loop.Scenes.All<PurchaseEnergyView>());
            Assert.Single(offer.FindBelow<ActionButton>()).Click();
            // Read right after the click, before the two seconds of play in which the pop-up could
            // go away.
            bool isRefused = game.Loop.Scenes.All<QuickPopUpWindow>().Count > 0;
            game.Play(2);
            game.Loop.Scenes.All<RewardsWindow>().ForEach(rewards => rewards.Close());
            game.Play(1);
            seen.Add($"{wallet.GetAmountOf<HardCurrency>()} gems, {game.Resolve<IEnergy>().CurrentValue} energy");
            // A purchase closes the window, while a refusal leaves it open.
            Assert.Equal(isRefused, window.Exists);
        }

        Assert.Equal(["80 gems, 30 energy", "30 gems, 60 energy", "30 gems, 60 energy"], seen);
    }

    private static SingleCurrencyPriceConfig Gems(int amount) => new() { Currency = new SingleCurrencyData("gems", amount) };
}
