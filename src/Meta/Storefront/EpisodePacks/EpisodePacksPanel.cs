/*
 * Shows the episode packs on offer one at a time, with arrows that slide to the next or previous
 * one. The panel takes its list from the provider and starts again from the first pack whenever
 * the store is initialised, a purchase succeeds or the player's progress changes. With no packs
 * left it hides the whole section. Turning replaces the current view with a new one while the old
 * one slides out and is then destroyed, so two views exist only during a slide.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Meta.Economy.Store;

namespace Brightloom.Vantra.Meta.Storefront.EpisodePacks;

/// <summary>Bundles for who has come far enough; not to be seen when there is none.</summary>
internal sealed class EpisodePacksShopLobbyTabSection : ShopSection
{
    public EpisodePacksShopLobbyTabSection()
        : base(Localize.Key("shop.packs")) => Attach(new Element
        {
            Width = Length.Fill,
            Height = EpisodePackView.Tall,
            Margin = new Edges(0, 16, 0, 0),
            Clips = true,
            Logic = [new EpisodePacksPanel(this)],
        });
}

/// <summary>Shows one pack at a time on the element that it is on, with arrows to the others, and sells them.</summary>
/// <param name="section">Goes with the last pack.</param>
internal sealed class EpisodePacksPanel(Element section) : Component
{
    private const float SlideSeconds = 0.5f;

    private readonly ActionButton left = new(icon: "Icons/ChevronLeft") { Width = 96, MinSize = default, Anchor = At.Left };
    private readonly ActionButton right = new(icon: "Icons/ChevronRight") { Width = 96, MinSize = default, Anchor = At.Right };
    private readonly Element table = new() { Width = Length.Fill, Height = Length.Fill };
    private IReadOnlyList<EpisodePack> packs = [];
    private EpisodePackView? view;
    private Tween slide;
    /// <summary>
    /// Index into packs. Turn does not check its range; it relies on Show to hide the arrow that
    /// would lead outside.
    /// </summary>
    private int current;

    [Inject]
    private IAvailableEpisodePacksProvider PacksProvider { get; set; } = null!;

    [Inject]
    private IInAppStore Store { get; set; } = null!;

    [Inject]
    private IStoreEventsEmitter StoreEvents { get; set; } = null!;

    [Inject]
    private IEpisodesProgressionEventsEmitter Progress { get; set; } = null!;

    protected override void OnCreated()
    {
        left.Clicked += () => Turn(-1);
        right.Clicked += () => Turn(1);
        Object.Attach(table);
        Object.Attach(left);
        Object.Attach(right);
        Refresh();
        StoreEvents.PurchasesInitialized += Refresh;
        // Subscribed after the first Refresh, which has already used the provider. The provider
        // adds its own handler when it is injected, and C# events call handlers in the order they
        // were added, so the bought pack is recorded before this panel reads the list again.
        StoreEvents.PurchaseSuccessful += OnPurchaseSuccessful;
        Progress.StagesProgressionChanged += OnStagesProgressionChanged;
    }

    protected override void OnDestroyed()
    {
        StoreEvents.PurchasesInitialized -= Refresh;
        StoreEvents.PurchaseSuccessful -= OnPurchaseSuccessful;
        Progress.StagesProgressionChanged -= OnStagesProgressionChanged;
    }

    /// <summary>Also one that was paid in an earlier run: nobody should pay for it again.</summary>
    private void OnPurchaseSuccessful(StoreTransaction purchase) => Refresh();

    private void OnStagesProgressionChanged(int lastOpenedEpisode) => Refresh();

    private void Refresh()
    {
        packs = PacksProvider.Packs;
        // Also brings the section back when packs turn up later, for instance once the store has
        // answered.
        section.Active = packs.Count > 0;
        // Comes before the view is destroyed because, during a turn, the field already points to
        // the arriving view, and only the slide still holds the leaving one.
        slide.Finish();
        view?.Destroy();
        if (packs.Count > 0)
        {
            Show(0);
        }
    }

    /// <summary>One pack leaves on one side while the next comes from the other.</summary>
    private void Turn(int step)
    {
        // Clicks during a slide are ignored, so there is never more than one view on its way out.
        if (slide.IsRunning)
        {
            return;
        }

        // On a table 800 wide, a step of 1 starts the new pack at 800 and sends the old one to
        // -800; a step of -1 mirrors both.
        var way = new Vector2(table.Size.X * step, 0);
        // Has to be taken before Show, which puts the new pack into the same field.
        EpisodePackView old = view!;
        slide = old.MoveTo(-way).For(SlideSeconds).Ease(Ease.InOutCubic).Unscaled().Then(old.Destroy);
        Show(current + step);
        view!.Offset = way;
        // This slide is not kept: it lasts as long as the other, so the stored one is enough to
        // tell when the turn is over.
        _ = view.MoveTo(Vector2.Zero).For(SlideSeconds).Ease(Ease.InOutCubic).Unscaled();
    }

    private void Show(int index)
    {
        current = index;
        EpisodePack pack = packs[index];
        // The second price is the real one multiplied up by the pack's proportion, and is shown
        // crossed out beside it.
        view = table.Attach(new EpisodePackView(pack, Store.GetPrice(pack), Store.GetPrice(pack, pack.NewOldPriceProportion), () => Store.Buy(pack).Forget()));
        view.Unpack();
        // With three packs, index 0 shows only the right arrow, 1 shows both and 2 only the left.
        // A single pack has none.
        left.Active = index > 0;
        right.Active = index < packs.Count - 1;
    }
}

/// <summary>A pack with all that is in it.</summary>
internal sealed class EpisodePackView : Element
{
    public const float Tall = 520;

    /// <summary>
    /// Chosen by the remainder of the episode number: with five colours, episode 5 takes the first
    /// and episode 7 the third. Adding or removing one shifts the colours of other episodes.
    /// </summary>
    private static readonly Color[] Colors = [.. new[] { "#4B5FA8", "#B23A6B", "#2F8F83", "#8A4FBF", "#C26A2E" }.Select(Color.Hex)];

    private readonly RewardsPanel rewardsPanel = new() { CellSize = 140 };
    private readonly EpisodePack pack;

    public EpisodePackView(EpisodePack pack, string price, string oldPrice, Action buy)
    {
        this.pack = pack;
        Width = Length.Fill;
        Height = Length.Fill;
        Padding = new Edges(64, 0, 64, 0);
        Content =
        [
            new Panel(28)
            {
                Width = Length.Fill,
                Height = Length.Fill,
                Justify = Justify.Center,
                Tint = Colors[pack.Episode % Colors.Length],
                Content =
                [
                    new Label(pack.Episode == 1 ? Localize.Key("shop.pack.first") : Localize.Key("shop.pack", pack.Episode), TextRoles.Heading),
                    new Row(18) { Logic = [rewardsPanel] },
                    new Row(40)
                    {
                        Content =
                        [
                            new Element
                            {
                                // Holds the old price and a thin tilted bar that crosses it out.
                                // The bar fills the width of this element, and its negative
                                // margins let it reach a little past the text.
                                Content =
                                [
                                    new Label(oldPrice, TextRoles.Value) { Color = Palette.SoftText },
                                    new Image("Ui/solid") { Width = Length.Fill, Height = 7, Margin = new Edges(-8, 0, -8, 0), Stretches = true, Rotation = -8, Tint = Palette.Danger },
                                ],
                            },
                            new ActionButton(price, buy) { Width = 360 },
                        ],
                    },
                ],
            },
        ];
    }

    /// <summary>Shows what is in it, once it is on the table.</summary>
    public void Unpack() => rewardsPanel.InitWith(pack.Content, animate: false).Forget();
}
