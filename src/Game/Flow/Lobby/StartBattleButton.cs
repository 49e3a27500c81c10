/*
 * Keeps the ticket's price on a button up to date and handles the click. The price is shown at
 * creation and again on each change of energy. A click checks that the episode is out, buys a
 * ticket through the shop and starts the battle; if the battle doesn't start, the energy is given
 * back.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy.Prices;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Model;

namespace Brightloom.Vantra.Flow.Lobby;

/// <summary>On a button: sells the player a ticket and sends them into the selected episode.</summary>
/// <param name="price">Where the button tells what the ticket costs.</param>
internal sealed class StartBattleButton(Price price) : Component
{
    [Inject]
    private ICurrentEpisodeProvider Episodes { get; set; } = null!;

    [Inject]
    private IBattleStarter Battle { get; set; } = null!;

    [Inject]
    private IPriceFactory Prices { get; set; } = null!;

    [Inject]
    private IShop Shop { get; set; } = null!;

    [Inject]
    private IEnergy Energy { get; set; } = null!;

    [Inject]
    private IEnergyAdder EnergyAdder { get; set; } = null!;

    [Inject]
    private IEnergyEventsEmitter EnergyEvents { get; set; } = null!;

    [Inject]
    private IQuickPopUp PopUp { get; set; } = null!;

    protected override void OnCreated()
    {
        ((ActionButton)Object).Clicked += () => TryStartBattle().Forget();
        EnergyEvents.EnergyChanged += ShowPrice;
        // The event tells only of changes, so the first state is shown by hand.
        ShowPrice((Energy.CurrentValue, Energy.MaxValue));
    }

    protected override void OnDestroyed() => EnergyEvents.EnergyChanged -= ShowPrice;

    private void ShowPrice((int Current, int Max) energy)
    {
        int ticket = AskPrice();
        // Having exactly enough counts: a ticket of 5 is affordable with 5 energy and shown as too
        // high with 4.
        price.Show("Ui/energy", $"x {ticket}", isAffordable: energy.Current >= ticket);
    }

    /// <summary>
    /// The cast demands that a battle ticket is priced in energy; another kind of price would throw
    /// here.
    /// </summary>
    private int AskPrice() => ((EnergyPrice)Prices.PreparePriceFor(new BattleTicket())).Amount;

    private async Task TryStartBattle()
    {
        Log.Info("Starting an Episode");
        // Episode and price are read before the purchase is awaited, so the battle and a refund
        // match what stood at the click.
        IEpisodeInfo episode = Episodes.CurrentSelectedEpisode;
        int paid = AskPrice();
        // Checked before the shop is asked, so an episode that isn't out costs nothing.
        if (episode.IsComingSoon)
        {
            PopUp.Notify(Localize.Key("info.popup.moreEpisodes"));
        }
        else if (await Shop.TryBuy(new ShopTransactionArgs(new BattleTicket(), () => new RewardsMetadata { Source = "episode" }))
            && !await Battle.Start(episode, BattleMode.Default))
        {
            // Reached only when the ticket was bought and the start returned false; a failed
            // purchase ends without either step. Overflow is allowed so that the refund isn't cut
            // at the maximum, say if energy has refilled meanwhile.
            EnergyAdder.AddEnergy(paid, allowOverflow: true);
            PopUp.Notify(Localize.Key("info.popup.noBattle"));
        }
    }
}
