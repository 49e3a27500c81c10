/*
 * Builds the lobby on two canvases, the town with hero and episode preview behind, the tabs with
 * header and bar in front, and keeps them in step. A press on the bar only asks the switcher for a
 * place; the switcher's event then reaches Show, which stores the type and lets Mark update bar
 * and header. Update moves the town towards that place frame by frame. A change of language
 * replaces the front canvas alone, and the stored type brings the player back to the same place.
 */
using System.Numerics;
using Brightloom.Framework.Alerter;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Equipment.Wardrobe;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Growth;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Storefront;
using Brightloom.Vantra.Meta.Trials;

namespace Brightloom.Vantra.Flow.Lobby;

/// <summary>The lobby: the town behind, what the player owns at the top, the five places at the bottom.</summary>
internal sealed class LobbyPage(UiHost ui) : Component, IUpdated
{
    private const float WalkSpeed = 7;
    private LobbyTab[] tabs = [];
    private BottomTabs bar = null!;
    private LobbyHeader header = null!;
    private Town town = null!;
    private HeroFigure hero = null!;
    private EpisodePreview night = null!;
    private Canvas? page;
    /// <summary>
    /// The place as a type, which outlives the rebuilding of the tabs; null until the first switch.
    /// </summary>
    private LobbyTabType? shown;
    /// <summary>
    /// Index of the shown place in tabs, derived from it by Mark; -1 while there is none.
    /// </summary>
    private int place = -1;

    [Inject]
    private ILobbyTabsSwitcher Switcher { get; set; } = null!;

    [Inject]
    private ILobbyTabsSwitcherEventEmitter SwitcherEvents { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    [Inject]
    private IShopOpener Shop { get; set; } = null!;

    /// <summary>Where the hero stands, and where the back key leads.</summary>
    private int Gate => Array.FindIndex(tabs, tab => tab is BattleTab);

    public void Update(FrameClock clock)
    {
        // Before the first switch place is -1, so the town is held at its first place.
        float way = Math.Max(place, 0) - town.View;
        // Each frame covers a share of what is left, so the walk slows down as it arrives. From 0
        // to place 2 with a frame of 0.02 s the share is 0.14 and the step 0.28. The share is
        // capped at 1, or a frame longer than 1/7 s would overshoot. Below 0.001 the rest is taken
        // at once, so the view lands exactly.
        town.View += Math.Abs(way) < 0.001f ? way : way * Math.Min(1, clock.UnscaledDelta * WalkSpeed);
        // Hero and preview are anchored by the middle of the screen, so they get the gate's
        // distance from that middle and move along with the town.
        hero.Offset = night.Offset = new Vector2(town.ToScreen(Gate) - (town.Size.X / 2), 0);

        // A wide window shows the gate beside the wardrobe, where he stands before the mirror.
        hero.Active = shown != LobbyTabType.Equip;
    }

    protected override void OnCreated()
    {
        // Comes first: the town below takes its places from the tabs, and Show needs bar and
        // header once the events are subscribed.
        BuildPage();
        hero = new HeroFigure(470) { Anchor = At.Bottom, Margin = new Edges(0, 0, 0, Town.Ground - 190) };
        night = new EpisodePreview(framed: false) { Anchor = At.Bottom, Margin = new Edges(0, 0, 0, Town.Ground - 20), Logic = [new CurrentEpisodeView()] };
        town = new Town([.. tabs.Select(tab => tab.Place)]);
        Object.Attach(new Canvas(ui, order: -1, "Town") { Content = [town, night, hero] });

        Localize.Changed += Translate;
        SwitcherEvents.TabSwitched += Show;
    }

    protected override void OnStart()
    {
        Switcher.SwitchToDefault();
        // Set directly, so the lobby opens at its default place instead of walking there.
        town.View = place;
    }

    protected override void OnDestroyed()
    {
        SwitcherEvents.TabSwitched -= Show;
        Localize.Changed -= Translate;
    }

    private void BuildPage()
    {
        tabs =
        [
            new ShopTab(),
            new WardrobeTab(),
            new BattleTab(),
            new EvolveTab(),
            new TrialsTab(),
        ];
        // Keeps the order of the tabs, since an index found in one is used in the other.
        bar = new BottomTabs([.. tabs.Select(tab => (tab.Icon, tab.Title))]);
        bar.Tabs[Gate].Add(new BackButton());
        bar.Tabs[Gate].Add(new TutorialAnchor("fight"));
        bar.Tabs[Gate].Add(new RevivalCoinRewardGoal());
        PlaceTab shop = TabOf(LobbyTabType.Shop, "shop");
        shop.Add(new BlockButtonByFeature("shop"));
        shop.Add(new TutorialAnchor("shop_button"));
        shop.Add(new AlerterView(shop.Badge, "CollectShop"));
        shop.Add(new CurrencyPackRewardGoal(SilverKey.Instance));
        shop.Add(new CurrencyPackRewardGoal(GoldKey.Instance));
        PlaceTab wardrobe = TabOf(LobbyTabType.Equip, "equipment");
        wardrobe.Add(new BlockButtonByFeature("equipment"));
        wardrobe.Add(new TutorialAnchor("equipment_button"));
        wardrobe.Add(new EquipmentRewardGoal());
        wardrobe.Add(new DesignsRewardGoal());
        wardrobe.Add(new AlerterView(wardrobe.Badge, "EmptySlot"));
        PlaceTab loom = TabOf(LobbyTabType.Evolve, "evo_stats");
        loom.Add(new BlockButtonByFeature("evo_stats"));
        loom.Add(new TutorialAnchor("evo_button"));
        loom.Add(new AlerterView(loom.Badge, "StatEvolve", "Perks"));

        // Who comes too early finds a sign that says when it opens.
        PlaceTab tower = TabOf(LobbyTabType.Trials, "trials");
        tower.Add(new AlerterView(tower.Badge, "CollectTrials"));
        // The bar doesn't open a place by itself: the request goes through the switcher, as do
        // those from elsewhere, and comes back as TabSwitched.
        bar.Group.Changed += index => Switcher.SwitchTo(tabs[index].Type);

        // None is open yet, so each place comes to life when the player first goes there.
        bar.Group.Selected = -1;
        bar.Group.Pages = tabs;
        page = Object.Attach(new Canvas(ui, name: "Lobby")
        {
            Content =
            [
                new Element { Width = Length.Fill, Height = Length.Fill, Margin = new Edges(0, 0, 0, BottomTabs.Tall - 20), Solid = true, Content = tabs },
                header = new LobbyHeader(Shop, Windows),
                bar,
            ],
        });
    }

    /// <param name="feature">The place has a padlock until it is unlocked.</param>
    private PlaceTab TabOf(LobbyTabType type, string feature)
    {
        // A type that isn't among the tabs gives -1 here and the indexing throws, so ask only for
        // places that BuildPage has created.
        PlaceTab tab = bar.Tabs[Array.FindIndex(tabs, place => place.Type == type)];
        tab.Add(new SwitchByFeature(feature, unlocked: tab.Marks, locked: tab.Padlock));
        return tab;
    }

    /// <summary>The player chose another language.</summary>
    private void Translate()
    {
        // Titles and texts are read while the page is built, so it is built again. The new bar
        // starts with nothing selected until Mark restores the place, without the animation that
        // Show would play.
        page!.Destroy();
        BuildPage();
        Mark();
    }

    private void Show(LobbyTabType type)
    {
        // Compared before the type is stored. Choosing the open place again still marks it, but
        // doesn't animate it.
        bool isNew = shown != type;
        shown = type;
        Mark();
        if (isNew && place >= 0)
        {
            tabs[place].PopIn();
        }
    }

    private void Mark()
    {
        // While shown is null no tab matches, which gives -1 and leaves the bar without a
        // selection.
        place = Array.FindIndex(tabs, tab => tab.Type == shown);
        bar.Group.Selected = place;
        if (shown is { } type)
        {
            header.Show(type);
        }
    }
}
