/*
 * Lays out the tab from which a run is started and keeps its texts and prices up to date.
 * CurrentEpisodeFollower is the core: it calls Show at its creation and again when progress
 * changes, and the picture, the panel and the start button define what Show does. A click on the
 * button leads to TryStartBattle, which turns away closed episodes, sells a ticket, starts the
 * battle and pays the energy back if the start is refused. The button and its price display are
 * tied together by the one Price that BattleTab makes for both.
 */
using System.Numerics;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Tutorial;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy.Prices;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Gifts.DailyBounties;
using Brightloom.Vantra.Meta.Gifts.RookieLogin;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Missions.Views;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Vault;
using Brightloom.Vantra.Meta.Watch;
using Brightloom.Vantra.Tools.Emulation;

namespace Brightloom.Vantra.Flow.Lobby;

/// <summary>The gate of the town: from here the player goes into battle.</summary>
internal sealed class BattleTab : LobbyTab
{
    public BattleTab()
        : base(LobbyTabType.Battle, "Ui/lantern", new Town.Place("Lobby/gate", Palette.LanternLight))
    {
        // Placed in the button and also given to StartBattleButton, which writes into it; with two
        // different ones the visible price would stay empty.
        var price = new Price();
        var button = new ActionButton(Localize.Key("lobby.battle.start"))
        {
            Width = 620,
            Height = 184,
            Anchor = At.Bottom,
            Margin = new Edges(0, 0, 0, 64),
            Content = [price],
            Logic = [new StartBattleButton(price), new Beckoning(), new TutorialAnchor("play")],
        };
        button.Label!.Style = TextRoles.Heading with { Size = 68 };
        var chests = new ActionButton(icon: "Ui/chest") { Width = 132, Height = 136, MinSize = default, Badge = new Badge() };
        chests.Add(new ProgressionChestsOpener(chests.Badge));
        Content =
        [
            new Element { Anchor = At.Top, Margin = new Edges(0, 284, 0, 0), Logic = [new CurrentEpisodePanel()] },
            new Watchman { Anchor = At.Bottom, Offset = new Vector2(-370, -268) },
            new Column(14)
            {
                Anchor = At.Bottom,
                Offset = new Vector2(-432, -592),
                Content =
                [
                    new Landmark<SevenDaysMissionsWindow>("Lobby/calendar", "seven_day_missions"),
                    new Landmark<DailyBountiesWindow>("Lobby/week", "daily_bounties") { Logic = [new ConnectivityRequiredWindowOpeningPreventer()] },
                    new Landmark<RookieLoginGiftsWindow>("Lobby/gifts", "rookie_login") { Logic = [new ConnectivityRequiredWindowOpeningPreventer()] },
                ],
            },
            new Column(18)
            {
                Anchor = At.Bottom,
                Offset = new Vector2(385, -300),
                Content =
                [
                    new Landmark<CryptoVaultWindow>("Lobby/vault", "crypto_vault"),
                    new Landmark<QuestsWindow>("Lobby/notice-board", "tasks"),
                    Captioned(chests, "lobby.chests"),
                    Captioned(new ActionButton(icon: "Icons/Map") { Width = 132, Height = 136, MinSize = default, Logic = [new WindowOpener<ChapterPlaceWindow>()] }, "lobby.map"),
                ],
            },
            new Purse("Icons/Sword", "") { Anchor = At.Bottom, Offset = new Vector2(-428, -120), Logic = [new PlayerStatsIndicator(PlayerStatsType.Attack)] },
            new Purse("Icons/Heart", "") { Anchor = At.Bottom, Offset = new Vector2(428, -120), Logic = [new PlayerStatsIndicator(PlayerStatsType.Health)] },
            button,
        ];
    }

    private static Column Captioned(ActionButton button, string text) =>
        new(-4) { Content = [button, new Label(Localize.Key(text), TextRoles.SmallValue)] };

    /// <summary>Draws the eye without shouting: a small swell every few seconds.</summary>
    private sealed class Beckoning : Component
    {
        protected override void OnEnabled() => Wait();

        /// <summary>
        /// Ends the waiting too, since that is a tween itself, and resets the size in case a swell
        /// was cut short.
        /// </summary>
        protected override void OnDisabled()
        {
            Object.StopTweens();
            ((Element)Object).Scale = Vector2.One;
        }

        /// <summary>
        /// The empty tween serves as a timer of 2.6 s that starts itself anew. A button that isn't
        /// calling, such as that of a locked episode, skips the swell but keeps the timer, so it
        /// beckons again when its tone changes back.
        /// </summary>
        private void Wait() => Object.Tween(_ => { }).For(2.6f).Unscaled().Then(() =>
        {
            if (Object is ActionButton button && button.Tone == ButtonTone.Call)
            {
                button.ScaleTo(1.05f).For(0.5f).Ease(Curve.Punch(2, 0.5f)).Unscaled();
            }

            Wait();
        });
    }
}

/// <summary>Shows which episode the next run plays.</summary>
internal abstract class CurrentEpisodeFollower : Component
{
    [Inject]
    protected ICurrentEpisodeProvider Episodes { get; private set; } = null!;

    [Inject]
    private IEpisodesProgressionEventsEmitter Progress { get; set; } = null!;

    /// <summary>
    /// Show of the derived class runs in here, so whatever it uses must be ready before this call.
    /// </summary>
    protected override void OnCreated()
    {
        Progress.StagesProgressionChanged += Show;
        Show();
    }

    protected override void OnDestroyed() => Progress.StagesProgressionChanged -= Show;

    protected abstract void Show();

    /// <summary>
    /// Fits the signature of the event. The number is dropped because the followers ask Episodes
    /// for the selected episode, which needn't be the last opened.
    /// </summary>
    private void Show(int lastOpened) => Show();
}

/// <summary>On the picture of the episode.</summary>
internal sealed class CurrentEpisodeView : CurrentEpisodeFollower
{
    protected override void Show() => ((EpisodePreview)Object).Episode = Episodes.CurrentSelectedEpisode;
}

/// <summary>Tells its name, what the player can expect there, and how far they have come.</summary>
internal sealed class CurrentEpisodePanel : CurrentEpisodeFollower
{
    /// <summary>
    /// What the last Show attached; it is destroyed before the new column goes in, or the texts
    /// would pile up.
    /// </summary>
    private Column? content;

    [Inject]
    private IBestStageTimeProvider Best { get; set; } = null!;

    /// <summary>
    /// The best time is told just while the current level is the last one; if it is still zero,
    /// Show hides the label.
    /// </summary>
    private string Record => Best.CurrentLevelIsLast
        ? Localize.Key("episode.survived", Best.CurrentStageBestTime.ToMinutesSecondsString())
        : Localize.Key("episode.cleared");

    protected override void Show()
    {
        IEpisodeInfo episode = Episodes.CurrentSelectedEpisode;
        content?.Destroy();
        content = Object.Attach(new Column(4)
        {
            Content =
            [
                new Label(Localize.Key("lobby.battle.episode", episode.Number), TextRoles.Value) { Color = Palette.Gold },
                new Header(Localize.Key(episode.Id)),
                new Label(Localize.Key("info_" + episode.Id), TextRoles.SmallValue) { Width = 800, Wraps = true },
                new Label(Record, TextRoles.SmallValue) { Color = Palette.Gold, Active = !Best.CurrentLevelIsLast || Best.CurrentStageBestTime > TimeSpan.Zero },
            ],
        });
    }
}

/// <summary>On a button: sells the player a ticket and sends them into the selected episode. One that isn't there yet is locked.</summary>
/// <param name="price">Where the button tells what the ticket costs.</param>
internal sealed class StartBattleButton(Price price) : CurrentEpisodeFollower
{
    [Inject]
    private IBattleStarter Battle { get; set; } = null!;

    [Inject]
    private IBattleEmulator Emulator { get; set; } = null!;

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

    [Inject]
    private ILobbyTabsSwitcher Tabs { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        ((ActionButton)Object).Clicked += () => TryStartBattle().Forget();
        // Energy decides whether the ticket counts as affordable, so a change must redraw the
        // price even when the episode stays the same.
        EnergyEvents.EnergyChanged += OnEnergyChanged;
    }

    protected override void OnDestroyed()
    {
        EnergyEvents.EnergyChanged -= OnEnergyChanged;
        base.OnDestroyed();
    }

    protected override void Show()
    {
        bool isClosed = Episodes.CurrentSelectedEpisode.IsComingSoon;
        ((ActionButton)Object).Tone = isClosed ? ButtonTone.Off : ButtonTone.Call;
        // Returns before a price is asked, so a locked episode shows none.
        if (isClosed)
        {
            price.Show("Ui/lock", "");
            return;
        }

        int ticket = AskPrice();
        // Affects the display alone: with 4 energy and a ticket of 5 the button keeps its calling
        // tone, and Shop has the last word on a click.
        price.Show("Ui/energy", $"x {ticket}", isAffordable: Energy.CurrentValue >= ticket);
    }

    private void OnEnergyChanged((int Current, int Max) energy) => Show();

    /// <summary>
    /// The cast demands that a ticket is paid in energy; another kind of price would throw here.
    /// </summary>
    private int AskPrice() => ((EnergyPrice)Prices.PreparePriceFor(new BattleTicket())).Amount;

    private async Task TryStartBattle()
    {
        Log.Info("Starting an Episode");
        // Episode and price are read before the purchase is awaited, so what is started and what
        // is paid back are those of the click, even if the selection changes meanwhile.
        IEpisodeInfo episode = Episodes.CurrentSelectedEpisode;
        int paid = AskPrice();
        // Comes before the shop, so nothing is paid for an episode that isn't there; the player is
        // sent to the trials instead.
        if (episode.IsComingSoon)
        {
            PopUp.Notify(Localize.Key("info.popup.moreEpisodes"));
            Tabs.SwitchTo(LobbyTabType.Trials);
            return;
        }

        // Without a ticket the attempt ends here, and there is nothing to give back.
        if (!await Shop.TryBuy(new ShopTransactionArgs(new BattleTicket(), () => new RewardsMetadata { Source = "episode" })))
        {
            return;
        }

        if (Emulator.IsEnabled)
        {
            await Emulator.Emulate();
        }
        else if (!await Battle.Start(episode, BattleMode.Default))
        {
            // Overflow is allowed so that the refund arrives whole even if the energy is at its
            // maximum by now.
            EnergyAdder.AddEnergy(paid, allowOverflow: true);
            PopUp.Notify(Localize.Key("info.popup.noBattle"));
        }
    }
}
