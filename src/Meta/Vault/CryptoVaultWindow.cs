/*
 * Shows a vault as a list of drawers, and tells the town when one of them can be opened.
 * CryptoVaultTabView leaves the work to its Filling, which builds a row for each configured level
 * and a drawer for each column in it. A drawer keeps no state of the vault: it asks through the
 * functions it was given, whenever Filling.Refresh runs. That happens after building, after a
 * claim and when a column is opened. A tap goes from the drawer to TryClaim, which moves the
 * keyboard's focus on before it collects. CryptoVaultAlerter works without the window and listens
 * to the same vault.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Framework.Alerter;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Vault;

/// <summary>The town's vault: its clockwork turns above the drawers.</summary>
public sealed class CryptoVaultWindow : Window
{
    /// <summary>
    /// The turning speeds go with the sizes of the gears: 270 to 190 is about 1.42, and 20 to 14
    /// about 1.43. With opposite signs the two seem to mesh, so a change to one size or speed needs
    /// a change to the other.
    /// </summary>
    protected override Element Build() => new()
    {
        Content =
        [
            new Image("Vault/gear@3", 270) { Anchor = At.Top, Offset = new Vector2(-120, -120), Logic = [new Turning(14)] },
            new Image("Vault/gear@2", 190) { Anchor = At.Top, Offset = new Vector2(96, -88), Logic = [new Turning(-20)] },
            new WindowPanel(Localize.Key("feature.crypto_vault"), Close)
            {
                Content = [new CryptoVaultTabView(vaultIndex: 0)],
            },
        ],
    };

    protected override void OnBackgroundClick() => Close();

    private sealed class Turning(float degreesPerSecond) : Component, IUpdated
    {
        /// <summary>
        /// The angle comes from the time itself and not from adding up frames, so uneven frames
        /// can't make the gears drift apart. At 14 degrees a second a turn takes about 26 seconds.
        /// A negative speed gives angles from 0 down to -360, which turn the other way.
        /// </summary>
        public void Update(FrameClock clock) => ((Element)Object).Rotation = (float)(clock.UnscaledNow * degreesPerSecond % 360);
    }
}

/// <summary>The drawers of one vault, the columns side by side and a row for each level that has something.</summary>
internal sealed class CryptoVaultTabView : Column
{
    /// <summary>
    /// Shared by the empty corner of the head row and the level of each row, so that the heads
    /// stand above their drawers.
    /// </summary>
    private const float LevelWidth = 116;

    public CryptoVaultTabView(int vaultIndex)
        : base(20)
    {
        Width = Length.Fill;
        // The services are injected into a component, so the drawers are built there and not in
        // this constructor.
        Add(new Filling(this, vaultIndex));
    }

    private sealed class Filling(CryptoVaultTabView tab, int vaultIndex) : Component
    {
        /// <summary>
        /// Stays empty when there is only one column, as no heads are built then. The button is
        /// null for a column without an offer.
        /// </summary>
        private readonly List<(CryptoVaultColumnType Type, Element Mark, ActionButton? Button)> heads = [];
        /// <summary>
        /// Row by row, and within a row in the order of columns. OnCreated relies on this to get
        /// from a drawer to its row.
        /// </summary>
        private readonly List<CryptoVaultRewardView> drawers = [];
        /// <summary>
        /// Chosen once in OnCreated, before anything is built from it. Heads and drawers both
        /// follow its order.
        /// </summary>
        private CryptoVaultColumnType[] columns = [];

        [Inject]
        private ICryptoVaultConfig Config { get; set; } = null!;

        [Inject]
        private ICryptoVault Vault { get; set; } = null!;

        [Inject]
        private ICryptoVaultEventEmitter Events { get; set; } = null!;

        [Inject]
        private IPlayerLevelProvider Player { get; set; } = null!;

        [Inject]
        private IInAppStore Store { get; set; } = null!;

        /// <summary>
        /// The order matters here: columns come first, as the rows are made from them, and
        /// BuildDrawer fills the list of drawers that Refresh and the search for the first ready
        /// one go through.
        /// </summary>
        protected override void OnCreated()
        {
            // Where nobody takes money, nobody needs to see what is locked.
            columns = [.. Enum.GetValues<CryptoVaultColumnType>().Where(type => Vault.IsColumnOpened(vaultIndex, type) || FindOffer(type) is not null)];
            IReadOnlyList<CryptoVaultRewardConfig> rows = Config.Tabs[vaultIndex];
            var list = new ScrollView
            {
                Width = Length.Fill,
                Height = 1060,
                Content =
                [
                    new Column { Width = Length.Fill, Anchor = At.Top, Content = [.. rows.Select((row, index) => BuildRow(row, index == 0, index == rows.Count - 1))] },
                ],
            };
            tab.Attach(new Label(Localize.Key("vault.body"), TextRoles.Name) { Width = Length.Fill, Wraps = true });
            // A single column needs no name to tell it from others, so its head is left out.
            if (columns.Length > 1)
            {
                tab.Attach(new Row(14) { Width = Length.Fill, Content = [new Element { Width = LevelWidth }, .. columns.Select(BuildHead)] });
            }

            tab.Attach(list);
            Events.ColumnOpened += OnColumnOpened;
            // IsReady is false until a drawer is refreshed, so without this call the search below
            // would find nothing.
            Refresh();

            // The first drawer that can be opened is in the middle; what is above it is empty.
            int first = Math.Max(0, drawers.FindIndex(drawer => drawer.IsReady) / columns.Length);
            // The end of the list depends on the height of its content, which was only just
            // attached. It has to be laid out before the position can be limited by it.
            tab.LayOutNow();
            // One row stays in sight above the one that was found. With three columns, drawer 7 is
            // in row 7 / 3 = 2, and the list starts at (2 - 1) * 184 = 184. For row 0 the result
            // would be -184, which is raised to 0; near the bottom it is cut to the end of the
            // list.
            list.Position = Math.Clamp((first - 1) * CryptoVaultRewardView.Tall, 0, list.End);
        }

        /// <summary>
        /// The vault's events are not tied to this tab, and would go on calling Refresh on drawers
        /// that are gone.
        /// </summary>
        protected override void OnDestroyed() => Events.ColumnOpened -= OnColumnOpened;

        /// <summary>The column's name, and below it what it costs as long as it is locked.</summary>
        private Column BuildHead(CryptoVaultColumnType type)
        {
            string name = type.ToString().ToLowerInvariant();
            var mark = new Icon(type == CryptoVaultColumnType.Free ? "Drops/gem" : "Vault/" + name, 112);
            // Buying isn't awaited, and nothing is refreshed here afterwards. The head changes
            // when ColumnOpened is raised, however late that is.
            ActionButton? button = FindOffer(type) is not { } offer ? null : new ActionButton(Store.GetPrice(offer), () => Store.Buy(offer).Forget())
            {
                Width = Length.Fill,
                Height = 112,
                Tone = ButtonTone.Yes,
            };
            heads.Add((type, mark, button));
            return new Column(8)
            {
                Width = Length.Fill,
                Height = 176,
                Content = [new Label(Localize.Key("vault." + name), TextRoles.SmallValue), mark, button],
            };
        }

        private Row BuildRow(CryptoVaultRewardConfig row, bool isFirst, bool isLast)
        {
            // The level is read once, while the list is built, and goes to the level's star and to
            // each drawer of the row. A later Refresh doesn't ask for it again.
            bool isOpen = row.Level <= Player.Level;
            return new Row(14)
            {
                Width = Length.Fill,
                Content =
                [
                    new CryptoVaultItemLevelView(row.Level, isOpen, isFirst, isLast) { Width = LevelWidth },
                    .. columns.Select(type => BuildDrawer(row, type, isOpen)),
                ],
            };
        }

        private CryptoVaultRewardView BuildDrawer(CryptoVaultRewardConfig row, CryptoVaultColumnType type, bool isOpen)
        {
            // Collected and bought are given as functions because they can change while the window
            // is open; the reward and the level's state are given as values.
            var drawer = new CryptoVaultRewardView(
                row.GetReward(type),
                isOpen,
                isCollected: () => Vault.IsRewardCollected(vaultIndex, type, row.Stage),
                isBought: () => Vault.IsColumnOpened(vaultIndex, type),
                tryClaim: () => TryClaim(type, row.Stage).Forget());
            drawers.Add(drawer);
            return drawer;
        }

        private async Task TryClaim(CryptoVaultColumnType type, int stage)
        {
            // Must come before collecting and refreshing: it knows the opened drawer by its
            // IsReady, which Refresh sets to false once the reward counts as collected.
            LeadKeyboard();
            Task collected = Vault.CollectReward(vaultIndex, type, stage);
            // Runs before the task is awaited, so the drawers show at once what CollectReward has
            // changed by then.
            Refresh();
            await collected;
        }

        /// <summary>Who opens a drawer by keys comes back to the next one that can be opened, and from the last one to what else there is.</summary>
        private void LeadKeyboard()
        {
            // Does nothing when the focus isn't on a ready drawer, so a tap doesn't scroll the
            // list.
            UiHost ui = tab.Canvas!.Ui;
            if (ui.ButtonOfKeyboard is CryptoVaultRewardView { IsReady: true } opened)
            {
                // Searches from the top, so the next one can lie above the opened one. The opened
                // one is still ready at this time and has to be left out.
                CryptoVaultRewardView? next = drawers.Find(drawer => drawer.IsReady && drawer != opened);
                next?.FindAbove<ScrollView>()!.ScrollTo(next);
                // After the last ready drawer next is null, which takes the focus away from the
                // drawers.
                ui.Focus.Set(next);
            }
        }

        private CryptoVaultStoreItem? FindOffer(CryptoVaultColumnType type) =>
            Store.All<CryptoVaultStoreItem>().FirstOrDefault(item => item.VaultIndex == vaultIndex && item.Column == type);

        private void Refresh()
        {
            foreach ((CryptoVaultColumnType type, Element mark, ActionButton? button) in heads)
            {
                // The mark and the button take turns: an opened column shows its picture, a locked
                // one its price.
                mark.Active = Vault.IsColumnOpened(vaultIndex, type);
                button?.Active = !mark.Active;
            }

            drawers.ForEach(drawer => drawer.Refresh());
        }

        private void OnColumnOpened(int vault, CryptoVaultColumnType type) => Refresh();
    }
}

/// <summary>The level of a row, on the thread that leads from level to level and shines as far as the player has come.</summary>
internal sealed class CryptoVaultItemLevelView : Element
{
    private readonly bool isOpen;
    private readonly bool isFirst;
    private readonly bool isLast;

    public CryptoVaultItemLevelView(int level, bool isOpen, bool isFirst, bool isLast)
    {
        (this.isOpen, this.isFirst, this.isLast) = (isOpen, isFirst, isLast);
        // As tall as a drawer, so that the thread keeps to the height of its row.
        Height = CryptoVaultRewardView.Tall;
        Content = [new Image("Ui/star", 104) { Tint = isOpen ? Color.White : Palette.Disabled }, new Label($"{level}", TextRoles.Value) { Offset = new Vector2(0, 4) }];
    }

    protected override void Paint(Painter painter)
    {
        // The thread begins at the star of the first row and ends at that of the last. With a
        // height of 184, the first goes from 92 to 184 and the last from 0 to 92. A row that is
        // both has a thread of no length.
        float from = isFirst ? Size.Y / 2 : 0;
        float to = isLast ? Size.Y / 2 : Size.Y;
        painter.Fill(new Rect((Size.X / 2) - 7, from, 14, to - from), Palette.Outline);
        // Drawn over the wider strip, so 4 of the outline stay visible on either side.
        painter.Fill(new Rect((Size.X / 2) - 3, from, 6, to - from), isOpen ? Palette.Gold : Palette.PanelEdge);
    }
}

/// <summary>A drawer. What lies in it can always be seen, and a tap takes it or tells why not.</summary>
internal sealed class CryptoVaultRewardView : Button
{
    /// <summary>
    /// Also the height of a row for the level view and for the scroll position, so all three change
    /// together.
    /// </summary>
    public const float Tall = 184;
    private readonly Reward reward;
    private readonly bool openedByLevel;
    private readonly Func<bool> isCollected;
    private readonly Func<bool> isBought;
    private readonly RewardsPanel rewardView = new() { CellSize = 136 };
    private readonly Row content;
    private readonly Image claimed = new("Ui/check", 120);
    private readonly Icon locked = new("Ui/lock", 64) { Anchor = At.TopRight, Offset = new Vector2(-18, 10) };

    public CryptoVaultRewardView(Reward reward, bool openedByLevel, Func<bool> isCollected, Func<bool> isBought, Action tryClaim)
        : base(tryClaim)
    {
        (this.reward, this.openedByLevel, this.isCollected, this.isBought) = (reward, openedByLevel, isCollected, isBought);
        Width = Length.Fill;
        Height = Tall;
        Content = [content = new Row { Logic = [rewardView] }, claimed, locked];
        Logic = [new TapButton(), new Filling(this)];
    }

    /// <summary>
    /// Kept from the last Refresh, not worked out on reading. Paint uses it, so a change is
    /// reported as one of the look.
    /// </summary>
    public bool IsReady { get; private set => Set(ref field, value, Change.Look); }

    protected override int Appeal => IsReady ? 1 : -1;

    public void Refresh()
    {
        // All three are needed: not taken yet, column open, level reached.
        IsReady = !isCollected() && isBought() && openedByLevel;
        claimed.Active = isCollected();
        locked.Active = !isBought();
        // Collected comes first and is the faintest. A drawer whose level is reached stays fully
        // visible even if its column is locked; then only the lock tells of it.
        content.Opacity = isCollected() ? 0.35f : openedByLevel ? 1 : 0.55f;
    }

    protected override void Paint(Painter painter)
    {
        var drawer = new Rect(0, 8, Size.X, Size.Y - 16);
        Picture block = painter.Pictures.Get("Ui/block");
        // The block is drawn twice, and the smaller one on top leaves a border of 6 in the first
        // colour.
        painter.Draw(block, drawer, IsReady ? Palette.Gold : Palette.Outline);
        painter.Draw(block, drawer.Shrink(6), IsReady ? Palette.ChosenTab : isCollected() ? Palette.Well : Palette.Raised);
    }

    /// <summary>Shows the reward as soon as there are services for that.</summary>
    private sealed class Filling(CryptoVaultRewardView drawer) : Component
    {
        protected override void OnStart()
        {
            drawer.rewardView.InitWith([drawer.reward], animate: false).Forget();
            // The picture of the reward lies over the drawer and would take the tap for itself, so
            // its click is passed on. InitWith isn't awaited: it must have made the view before it
            // first waits.
            drawer.rewardView.Views[0].SetRewardClick(drawer.Click);
        }
    }
}

[Alert]
internal sealed class CryptoVaultAlerter : IAlerter
{
    private readonly ICryptoVault vault;

    public CryptoVaultAlerter(ICryptoVault vault, ICryptoVaultEventEmitter events, IPlayerLevelEventsEmitter player)
    {
        this.vault = vault;
        // Each of the three events can change the answer: an opened column and a new level add
        // drawers to open, and a collected reward takes one away.
        events.ColumnOpened += (_, _) => AlerterUpdated.Raise();
        events.RewardCollected += (_, _, _) => AlerterUpdated.Raise();
        player.LevelUp += _ => AlerterUpdated.Raise();
    }

    public event Action? AlerterUpdated;

    public string Id => "crypto_vault";

    /// <summary>
    /// Asked of the vault on each reading, so there is no stored answer to keep up to date.
    /// </summary>
    public bool Alerted => vault.HasRewardsToCollect();
}
