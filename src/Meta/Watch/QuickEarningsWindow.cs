/*
 * Lets the player buy extra rounds of the watch with energy or an advert. Build makes the two
 * buttons and Initialize fills in rewards, tries and price, so it has to run after Build. After
 * each paid round RefreshTries asks IQuickEarnings again for what is left, while the price follows
 * the energy through an event until the window closes. A round that fails for lack of energy makes
 * way for the window that sells some.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Meta.Energy;

namespace Brightloom.Vantra.Meta.Watch;

/// <summary>Offers the rounds of the watch that are left today.</summary>
public sealed class QuickEarningsWindow(
    IQuickEarnings quickEarnings,
    IWatchParamsConfig config,
    IEnergy energy,
    IEnergyEventsEmitter energyEvents,
    IQuickPopUp popUp,
    IOpenWindowGetter openWindows) : Window
{
    private readonly RewardsPanel rewardsPanel = new();
    private readonly Label remainingText = new("", TextRoles.Name);
    private readonly Price energyPrice = new();
    /// <summary>
    /// Set in Build, and not to be used before it.
    /// </summary>
    private ActionButton energyButton = null!;
    private ActionButton adButton = null!;

    protected override Element Build() => new WindowPanel(Localize.Key("quick.header"), Close)
    {
        Content =
        [
            new Image("Lobby/watchman@3", 280) { FrameIndex = 3 },
            new Label(Localize.Key("quick.body"), TextRoles.Name) { Width = Length.Fill, Wraps = true, LineSpacing = 1.1f },
            new Row(24) { Height = Theme.Cell.Size, Logic = [rewardsPanel] },
            remainingText,
            new Row(20)
            {
                Width = Length.Fill,
                Content =
                [
                    energyButton = new ActionButton(clicked: () => TryCollect().Forget())
                    {
                        Width = Length.Fill,
                        Content = [energyPrice],
                        Logic = [new TutorialAnchor("quick_earnings_play")],
                    },
                    adButton = new ActionButton(clicked: () => TryCollectForAd().Forget())
                    {
                        Width = Length.Fill,
                        Tone = ButtonTone.Yes,
                        Content = [new Price("Icons/MoviePlay", Localize.Key("price.ad"))],
                    },
                ],
            },
        ],
    };

    protected override void Initialize()
    {
        rewardsPanel.InitWith(quickEarnings.GetPossibleRewards(), animate: true).Forget();
        RefreshTries();
        // The event tells only of changes, so the price is also shown once by hand with the
        // present energy.
        energyEvents.EnergyChanged += ShowPrice;
        ShowPrice((energy.CurrentValue, energy.MaxValue));
    }

    /// <summary>
    /// Pairs with Initialize. Otherwise the emitter would hold on to the closed window and go on
    /// calling it.
    /// </summary>
    protected override void BeforeClosing() => energyEvents.EnergyChanged -= ShowPrice;

    protected override void OnBackgroundClick() => Close();

    /// <summary>
    /// Having exactly the price is enough: with a price of 5, energy 5 is affordable and 4 is not.
    /// </summary>
    private void ShowPrice((int Current, int Max) energy) =>
        energyPrice.Show("Ui/energy", $"x{config.QuickEarningEnergyPrice}", isAffordable: energy.Current >= config.QuickEarningEnergyPrice);

    private void RefreshTries()
    {
        int left = quickEarnings.GetAmountOfTriesForEnergyLeft();
        remainingText.Text = Localize.Key("quick.remaining", left);
        // Without rounds left this button only looks switched off. It can still be tapped, and
        // TryCollect then says why nothing happens. The advert's button disappears instead.
        energyButton.Tone = left > 0 ? ButtonTone.Call : ButtonTone.Off;
        adButton.Active = quickEarnings.GetAmountOfTriesForAdsLeft() > 0;
    }

    private async Task TryCollect()
    {
        // Asked before buying because TryCollect of the service returns false both for no rounds
        // and for no payment. Once this is ruled out, false means that the round wasn't paid.
        if (quickEarnings.GetAmountOfTriesForEnergyLeft() < 1)
        {
            popUp.Notify(Localize.Key("info.popup.attempts"));
        }
        else if (await quickEarnings.TryCollect(withAds: false))
        {
            RefreshTries();
        }
        else if (openWindows.TryGet(out PurchaseEnergyWindow? moreEnergy))
        {
            // The player is too tired, and was offered something against it.
            Hide();
            // This window stays hidden until the other one is closed, and then comes back without
            // trying again: the player has to tap once more. The tries need no refresh, as no
            // round was taken.
            await moreEnergy.WaitForClosed();
            Show();
        }
    }

    private async Task TryCollectForAd()
    {
        if (quickEarnings.GetAmountOfTriesForAdsLeft() < 1)
        {
            popUp.Notify(Localize.Key("info.popup.attempts"));
        }
        else if (await quickEarnings.TryCollect(withAds: true))
        {
            // An advert that didn't pay for the round changes nothing, so the button stays for
            // another attempt.
            RefreshTries();
        }
    }
}
