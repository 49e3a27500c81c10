/*
 * Loads the player and then shows the lobby header with two buttons below it, so that changes to
 * the energy can be watched there. One button gives a single unit through the rewarder, the same
 * way as other rewards, and the other spends one directly.
 */
using Brightloom.Vantra.Flow.Lobby;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>The player's energy, to be given and spent, and the window that sells it.</summary>
internal sealed class EnergyDebugPanel : Component
{
    [Inject]
    private IExecutor Executor { get; set; } = null!;

    [Inject]
    private IEnergy Energy { get; set; } = null!;

    [Inject]
    private IRewarder Rewarder { get; set; } = null!;

    [Inject]
    private IShopOpener Shop { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    /// <summary>
    /// The panel is attached only after loading, so no button can touch the energy of a player who
    /// isn't there yet.
    /// </summary>
    protected override void OnCreated() => Executor.LoadPlayer().AndThen(Show);

    private void Show()
    {
        Object.Attach(new LobbyHeader(Shop, Windows));
        Object.Attach(new Column(40)
        {
            Width = 640,
            Content =
            [
                new ActionButton("Add", Add) { Width = Length.Fill },
                new ActionButton("Spend", Spend) { Width = Length.Fill },
            ],
        });
    }

    private void Add() => Rewarder.GiveReward(new EnergyReward(1), RewardGivingOptions.Silent, new RewardsMetadata { Source = "debug" });

    /// <summary>
    /// The result is ignored: a refused spend brings no message from this panel.
    /// </summary>
    private void Spend() => Energy.TrySpend(1);
}
