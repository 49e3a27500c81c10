/*
 * Keeps the counter of one currency in step with the wallet: on creation it shows the balance at
 * once, and later each change event for that currency starts a tween from the number on display to
 * the new balance. Both paths end in Show, which remembers the number and writes it to the purse.
 */
using Brightloom.Engine.Motion;
using Brightloom.Vantra.Meta.Economy.Accounts;

namespace Brightloom.Vantra.Meta.Economy;

/// <summary>Makes a <see cref="Purse"/> show what the player has of a currency; it counts up and down with the wallet.</summary>
public sealed class CurrencyIndicator(ICurrencyType type) : Component
{
    private const float CountingSeconds = 0.6f;

    private long shown;
    private Tween counting;

    [Inject]
    private IWallet Wallet { get; set; } = null!;

    [Inject]
    private IWalletEventsEmitter Events { get; set; } = null!;

    protected override void OnCreated()
    {
        Show((long)Wallet.GetAmountOf(type));
        Events.AccountValueChanged += OnChanged;
    }

    protected override void OnDestroyed() => Events.AccountValueChanged -= OnChanged;

    private void OnChanged(AccountChangedArgs change)
    {
        if (change.Type == type)
        {
            // Stopped first, so that the old tween no longer writes; the new one sets out from the
            // number reached, say 130 on the way from 100 to 200.
            counting.Stop();
            counting = Object.Count(shown, (long)change.Balance, Show).For(CountingSeconds).Unscaled();
        }
    }

    private void Show(long amount)
    {
        shown = amount;
        ((Purse)Object).Amount = new Amount(amount).ToExactText();
    }
}
