/*
 * Shows one set of sample rewards in the ways the game presents them: in a panel of cells, in a
 * bubble at a chest, in a full-screen window and flying from the cells. The buttons really give
 * the rewards, all through Give, which differs only in the rewards and the options passed. The
 * lobby header stands above. An optional callback gets the page once it is built, so that a caller
 * can go straight on to the window.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Flow.Lobby;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Rewards.Views;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>Rewards in cells, in their window, in the bubble of a chest and on their way to the counters.</summary>
internal sealed class RewardsPage(Action<RewardsPage>? show = null) : Component
{
    private readonly RewardsPanel panel = new();

    [Inject]
    private IShopOpener Shop { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    [Inject]
    private IRewarder Rewarder { get; set; } = null!;

    [Inject]
    private IRewardsInfoBubbleProvider Bubble { get; set; } = null!;

    /// <summary>
    /// Makes new rewards at each read, so two reads never share an object. There are seven, of
    /// different kinds, to show different cells.
    /// </summary>
    private static Reward[] Few =>
    [
        new CurrencyPackReward(new(CurrencyExt.Of<SoftCurrency>(1500))),
        new CurrencyPackReward(new(CurrencyExt.Of<HardCurrency>(30))),
        new EnergyReward(5),
        new ExperienceReward(40),
        new DraftsReward(EquipmentType.Gloves, 6),
        new EquipmentReward("good.wp.003"),
        new EquipmentReward("epc0.gl.001"),
    ];

    public void ShowWindow() => Give(Few, RewardGivingOptions.FullScreen);

    protected override void OnStart()
    {
        var chest = new Icon("Ui/chest", 200);
        chest.Touch.Clicked += _ => Bubble.Show(chest, Few);
        // The shop opener and the window builder are injected here only to be passed on to the
        // header.
        Object.Attach(new LobbyHeader(Shop, Windows));
        Object.Attach(new Column(40)
        {
            Width = 700,
            Content =
            [
                chest,
                new Grid(4, 20) { Justify = Justify.Center, Logic = [panel] },
                new ActionButton("Fly from here", Fly) { Width = Length.Fill },
                new ActionButton("Window", ShowWindow) { Width = Length.Fill },
                new ActionButton("Many", ShowManyInWindow) { Width = Length.Fill },
            ],
        });
        // The panel is the Logic of the grid above, so it is filled only after the grid has been
        // attached.
        panel.InitWith(Few, animate: true).Forget();
        // Comes last, so that the callback finds a complete page and may call ShowWindow at once.
        show?.Invoke(this);
    }

    /// <summary>
    /// Five times the seven samples makes 35 rewards, to see how the window copes with many.
    /// </summary>
    private void ShowManyInWindow() => Give([.. Enumerable.Repeat(Few, 5).SelectMany(few => few)], RewardGivingOptions.FullScreen);

    private void Fly()
    {
        // Takes the rewards from the views now in the panel, not from Few, which would make new
        // objects unrelated to the cells. They are copied to an array before the panel is filled
        // again below.
        Give([.. panel.Views.Select(view => view.Reward)], RewardGivingOptions.Animated);
        panel.InitWith(Few, animate: true).Forget();
    }

    /// <summary>
    /// All rewards given by this page are marked with the source "debug".
    /// </summary>
    private void Give(Reward[] rewards, RewardGivingOptions options) =>
        Rewarder.GiveRewards(rewards, options, new RewardsMetadata { Source = "debug" });
}
