/*
 * Shows the evolve tab for a player with some progress. Once the player is loaded, experience and
 * currencies are added, the first rows are bought, and only then is the tab attached, so that it
 * is built on the finished state.
 */
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Growth;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>The loom of a player who has woven for a while and has enough for some more.</summary>
internal sealed class LoomPage : Component
{
    [Inject]
    private IExecutor Executor { get; set; } = null!;

    [Inject]
    private IWallet Wallet { get; set; } = null!;

    [Inject]
    private IPlayerExperience Experience { get; set; } = null!;

    [Inject]
    private EvolveItems Items { get; set; } = null!;

    protected override void OnCreated() => Executor.LoadPlayer().AndThen(Show);

    private void Show()
    {
        Experience.Add(3600);
        Wallet.Add(CurrencyExt.Of<SoftCurrency>(9000), ResourceOrigin.Free);
        Wallet.Add(CurrencyExt.Of<Atom>(14), ResourceOrigin.Free);
        // At most 16 rows, and each buys its stat before its perk, if it has one. The results of
        // the purchases are ignored, so a refused one does not stop the rest.
        foreach (EvolveScrollCell row in Items.ListCells().Take(16))
        {
            Items.TryBuy(row.Stat);
            if (row.Perk is not null)
            {
                Items.TryBuy(row.Perk);
            }
        }

        Object.Attach(new EvolveTab());
    }
}
