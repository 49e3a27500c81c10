/*
 * Keeps an account for each currency, split into free and paid money, and carries them to and from
 * the save. Spend, Add and Refund take the same path: Open checks the amount and finds the
 * account, the totals move, then Report asks for a save and raises AccountValueChanged. Loading
 * fills the accounts without raising that event.
 */
using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Economy.Accounts;

/// <inheritdoc cref="IWallet"/>
[Saveable(typeof(IWallet), typeof(IWalletEventsEmitter))]
internal sealed class Wallet(ICurrencyFactory currencies) : Saveable<WalletSaveData>, IWallet, IWalletEventsEmitter
{
    /// <summary>
    /// Keeps the order in which currencies were first used, which is also their order in the save.
    /// </summary>
    private readonly OrderedDictionary<ICurrencyType, Account> accounts = [];

    /// <summary>Of currencies that this version doesn't know: they stay in the save for one that does.</summary>
    private readonly List<AccountSaveModel> unknownAccounts = [];

    public event Action<AccountChangedArgs>? AccountValueChanged;

    public Amount GetAmountOf(ICurrencyType type) => accounts.GetValueOrDefault(type)?.Amount ?? 0;

    /// <summary>
    /// With 30 free and 20 paid left and 50 spent this is 100. Refunding spent money leaves it the
    /// same, as the balance gains what the spent totals lose.
    /// </summary>
    public Amount GetTotalObtained(ICurrencyType type) =>
        accounts.TryGetValue(type, out Account? account) ? account.Amount + account.SpentFree + account.SpentPaid : 0;

    public void Spend(Currency currency)
    {
        // Has to come before the comparison: NaN would pass that, since it compares as false with
        // everything.
        Account account = Open(currency);
        if (account.Amount < currency.Amount)
        {
            throw new InvalidOperationException($"Can not spend {currency}: there are only {new Amount(account.Amount)}.");
        }

        // Free money goes first: with 30 free and 50 paid, a price of 40 takes 30 and 10. The
        // check above makes sure that paid money covers the rest.
        double free = Math.Min(currency.Amount, account.AmountFree);
        double paid = currency.Amount - free;
        account.AmountFree -= free;
        account.SpentFree += free;
        account.AmountPaid -= paid;
        account.SpentPaid += paid;
        Report(currency.Type, account, free, paid, AccountChangeReason.Spend);
    }

    public void Add(Currency currency, ResourceOrigin origin)
    {
        Account account = Open(currency);
        Credit(account, currency.Amount, origin);
        // Must split as Credit does: Unknown is reported as paid.
        bool isFree = origin == ResourceOrigin.Free;
        Report(currency.Type, account, isFree ? currency.Amount : 0, isFree ? 0 : currency.Amount, AccountChangeReason.Add);
    }

    public void Refund(Currency currency, ResourceOrigin origin)
    {
        Account account = Open(currency);
        // Undoes free spending first and stops at zero: with 30 free and 10 paid spent, a refund
        // of 35 lowers them by 30 and 5.
        double free = Math.Min(currency.Amount, account.SpentFree);
        double paid = Math.Min(currency.Amount - free, account.SpentPaid);
        account.SpentFree -= free;
        account.SpentPaid -= paid;
        // The whole amount is credited, even beyond what was spent, and the origin alone picks the
        // balance, whatever the split above.
        Credit(account, currency.Amount, origin);
        Report(currency.Type, account, -free, -paid, AccountChangeReason.Add);
    }

    /// <summary>
    /// Each number is cut on its own: 1.5 free and 1.5 paid are saved as 1 and 1.
    /// </summary>
    protected override WalletSaveData Serialize() => new()
    {
        Accounts =
        [
            .. accounts.Select(pair => new AccountSaveModel
            {
                Currency = pair.Key.Name,
                AmountFree = (long)pair.Value.AmountFree,
                SpentFree = (long)pair.Value.SpentFree,
                AmountPaid = (long)pair.Value.AmountPaid,
                SpentPaid = (long)pair.Value.SpentPaid,
            }),
            .. unknownAccounts,
        ],
    };

    protected override void Deserialize(WalletSaveData save, DateTime lastSaveTime)
    {
        // Entries that are null or have no name are dropped, so the next save lacks them.
        foreach (AccountSaveModel model in save.Accounts.Where(model => !string.IsNullOrWhiteSpace(model?.Currency)))
        {
            if (currencies.Find(model.Currency!) is { } type)
            {
                // Replaces instead of adding up: of two entries for one currency, the later
                // counts. Negative numbers become zero.
                accounts[type] = new Account
                {
                    AmountFree = Math.Max(0, model.AmountFree),
                    SpentFree = Math.Max(0, model.SpentFree),
                    AmountPaid = Math.Max(0, model.AmountPaid),
                    SpentPaid = Math.Max(0, model.SpentPaid),
                };
            }
            else
            {
                Log.Warning($"The wallet has the unknown currency {model.Currency}.");
                // Serialize writes it back with the numbers it had.
                unknownAccounts.Add(model);
            }
        }
    }

    private static void Credit(Account account, double amount, ResourceOrigin origin)
    {
        if (origin == ResourceOrigin.Free)
        {
            account.AmountFree += amount;
        }
        else
        {
            account.AmountPaid += amount;
        }
    }

    /// <summary>The account that this amount changes.</summary>
    private Account Open(Currency currency)
    {
        // Zero is let through: it changes no total but is still reported.
        if (!double.IsFinite(currency.Amount) || currency.Amount < 0)
        {
            throw new ArgumentOutOfRangeException(nameof(currency), $"{currency.Amount.Value} of {currency.Type.Name} can't change hands.");
        }

        if (!accounts.TryGetValue(currency.Type, out Account? account))
        {
            // Stays even when Spend then throws for lack of money, as an account of zeros.
            accounts.Add(currency.Type, account = new Account());
        }

        return account;
    }

    /// <summary>
    /// Call it after the totals have moved, because it copies them into the event. The save is
    /// requested first, so a listener that throws can't prevent it.
    /// </summary>
    private void Report(ICurrencyType type, Account account, double deltaFree, double deltaPaid, AccountChangeReason reason)
    {
        ScheduleSave();
        var args = new AccountChangedArgs(
            type, account.AmountFree, account.AmountPaid, deltaFree, deltaPaid, account.SpentFree, account.SpentPaid, reason);
        AccountValueChanged.Raise(args);
    }
}

/// <summary>The wallet's book on one currency: what is there and what was spent, apart for free and for paid money.</summary>
internal sealed class Account
{
    public double AmountFree { get; set; }

    public double SpentFree { get; set; }

    public double AmountPaid { get; set; }

    public double SpentPaid { get; set; }

    public double Amount => AmountFree + AmountPaid;
}

public sealed class WalletSaveData : SaveComponent
{
    public override string Name => "Wallet";

    [JsonProperty("accounts")]
    public List<AccountSaveModel> Accounts { get; set; } = [];
}

/// <summary>One currency in the save; parts of a coin are not kept.</summary>
public sealed class AccountSaveModel
{
    /// <summary>Its name; an alias is understood, too.</summary>
    [JsonProperty("currency")]
    public string? Currency { get; set; }

    /// <summary>
    /// These JSON names are the save's format: under a changed name, the number in an older save
    /// would load as 0.
    /// </summary>
    [JsonProperty("amountFree")]
    public long AmountFree { get; set; }

    [JsonProperty("spentFree")]
    public long SpentFree { get; set; }

    [JsonProperty("amountPaid")]
    public long AmountPaid { get; set; }

    [JsonProperty("spentPaid")]
    public long SpentPaid { get; set; }

    /// <summary>For people who look into a save.</summary>
    public long Amount => AmountFree + AmountPaid;
}
