/*
 * Decides after the hero's death whether the run goes on. StageFlow pauses the battle and awaits
 * TryBringBack, which tells the death processors, shows the fallen hero and, if a revival is
 * available, opens RevivalWindow and waits for its Answer. The window lets one payment run at a
 * time and answers true once one succeeds, or false when it closes without. On true the hero comes
 * back and the listeners are told, before StageFlow resumes the battle.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Ads;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Battle.Rules.Player;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Stage;

/// <summary>Offers the player to bring the fallen hero back, each time for more.</summary>
internal sealed class RevivalOffer(
    IRevival revival,
    FallenHero fallen,
    IProgressionStatisticsHolder statistics,
    IReadOnlyList<IPlayerDeathProcessor> deathProcessors,
    IReadOnlyList<IReviveRequestListener> listeners,
    IWindowBuilder windows)
{
    /// <summary>Which revival of this run the next one is, from 1.</summary>
    public int RevivalTries { get; private set; } = 1;

    /// <summary>Where he is brought back, he gets up as soon as the battle goes on.</summary>
    public async Task<bool> TryBringBack()
    {
        await deathProcessors.Tell(processor => processor.OnPlayerDied());
        DefeatPopUp popUp = windows.Open<DefeatPopUp>();
        await popUp.WaitForOpened();
        // No question is asked where no revival is available. On false the pop-up is left open,
        // since DefeatWindow shows no hero of its own.
        if (!revival.IsAvailable(RevivalTries) || !await Ask())
        {
            return false;
        }

        // Raised after the answer, so the window and the price use the number of the current
        // revival: 1 for the first, then 2. A refusal doesn't count.
        RevivalTries++;
        fallen.ComeBack();
        popUp.Close();
        foreach (IReviveRequestListener listener in listeners)
        {
            Safely.Run(listener.OnReviveRequested, listener.GetType().Name);
        }

        return true;
    }

    private Task<bool> Ask() => windows.Open(new RevivalWindow.Options(RevivalTries, statistics.CurrentEpisodeTries)).Answer;
}

/// <summary>The lantern can be lit once more.</summary>
internal sealed class RevivalWindow(IRevival revival, IAdvertiser advertiser) : Window<RevivalWindow.Options>
{
    /// <summary>
    /// Completed once: the first TrySetResult decides, and later ones change nothing.
    /// </summary>
    private readonly TaskCompletionSource<bool> answer = new();

    /// <summary>True if the player has paid.</summary>
    public Task<bool> Answer => answer.Task;

    protected override WindowBackground Background => WindowBackground.Clear;

    private int Number => WindowOptions.ReviveNumber;

    protected override Element Build()
    {
        bool hasCoins = revival.HasEnoughCoinsToRevive(Number);
        // Gems are offered where the coins don't suffice, never beside them; an ad can stand
        // beside either and gets the highlighted tone if it is the sole way.
        bool hasGems = !hasCoins && revival.HasEnoughGemsToRevive(Number);
        return new EndPage(mood: null)
        {
            Content =
            [
                new WindowPanel(Localize.Key("revival.header"))
                {
                    Anchor = At.Top,
                    Margin = EndPage.BelowHero,
                    Content =
                    [
                        new Label(Localize.Key("revival.body"), TextRoles.Name) { Width = Length.Fill, Wraps = true, LineSpacing = 1.1f },
                        hasCoins
                            ? Way(RevivalCoin.Instance.Icon, $"{revival.Coins}/{revival.GetRevivalCoinPrice(Number)}", TryRevive)
                            : null,
                        hasGems ? Way(HardCurrency.Instance.Icon, $"{revival.GetRevivalGemsPrice(Number)}", TryReviveGems) : null,
                        advertiser.CanShowAd ? Way("Icons/MoviePlay", Localize.Key("price.ad"), TryReviveAd, isFirst: !hasCoins && !hasGems) : null,
                        new ActionButton(Localize.Key("revival.no"), Close)
                        {
                            Width = Length.Fill,
                            Logic = [new BackButton(), new TutorialAnchor("revival_close")],
                        },
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// Gives the answer for a window closed without payment; after a payment it is already true and
    /// stays so.
    /// </summary>
    protected override void BeforeClosing() => answer.TrySetResult(false);

    private Task<bool> TryRevive() => revival.TryRevive(Number, WindowOptions.EpisodeTry);

    private Task<bool> TryReviveGems() => revival.TryReviveGems(WindowOptions.EpisodeTry);

    private Task<bool> TryReviveAd() => revival.TryReviveAd(WindowOptions.EpisodeTry);

    private ActionButton Way(string icon, string price, Func<Task<bool>> pay, bool isFirst = true)
    {
        var amount = new Price();
        amount.Show(icon, price);
        return new ActionButton(Localize.Key("revival.yes"), () => Pay(pay).Forget())
        {
            Tone = isFirst ? ButtonTone.Call : ButtonTone.Yes,
            Width = Length.Fill,
            Content = [amount],
            Logic = [new TutorialAnchor("revival_continue")],
        };
    }

    /// <summary>One payment at a time, and none after one that was made.</summary>
    private async Task Pay(Func<Task<bool>> pay)
    {
        var page = (Element)Object;
        // Locks the whole page, the refusal too, while a payment is under way, so that its buttons
        // can neither start a second one nor close the window meanwhile.
        page.Interactable = false;
        try
        {
            if (await pay())
            {
                // Has to precede Close, as BeforeClosing would otherwise answer false for a player
                // who has paid.
                answer.TrySetResult(true);
                Close();
            }
        }
        finally
        {
            // Also reached when the payment is refused or throws: the player can then try again or
            // decline. After a success the window is closing and the page stays locked.
            page.Interactable = !IsClosing;
        }
    }

    /// <param name="ReviveNumber">Which revival of the run it is, from 1.</param>
    /// <param name="EpisodeTry">How often the player has begun this episode.</param>
    public sealed record Options(int ReviveNumber, int EpisodeTry) : IWindowOptions<RevivalWindow>;
}
