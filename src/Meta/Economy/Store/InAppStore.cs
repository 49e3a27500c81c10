using Brightloom.Engine.Tasks;
using Brightloom.Framework.Connectivity.Internet;
using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Economy.Store;

/// <summary>Sells for real money. Whatever happens on the way, each purchase gives its content exactly once.</summary>
public interface IInAppStore
{
    /// <summary>The offers of this kind that can be bought; none while the platform takes no money.</summary>
    IReadOnlyList<T> All<T>()
        where T : StoreItem;

    /// <summary>True when it was paid; the content is on its way then.</summary>
    Task<bool> Buy(StoreItem item);

    /// <summary>As the platform writes it.</summary>
    /// <param name="proportion">For the price of something that costs so many times as much.</param>
    string GetPrice(StoreItem item, float proportion = 1);
}

public interface IStoreEventsEmitter
{
    /// <summary>Offers can be bought from now on.</summary>
    event Action? PurchasesInitialized;

    /// <summary>The player wants to pay.</summary>
    event Action<StoreTransaction>? PurchaseStarted;

    /// <summary>They have not paid.</summary>
    event Action<StoreTransaction, PurchaseFailure>? PurchaseFailed;

    /// <summary>
    /// They have paid, perhaps in an earlier run of the game. What an offer brings besides its content belongs here: it is
    /// saved together with the purchase.
    /// </summary>
    event Action<StoreTransaction>? PurchaseSuccessful;
}

/// <inheritdoc cref="IInAppStore"/>
internal sealed class InAppStore(
    IReadOnlyList<IStoreItemsProvider> providers,
    IPurchasingService platform,
    PendingPurchasesKeeper purchases,
    StoreStatistics statistics,
    IRewarder rewarder,
    IInternetChecker internet,
    ISpinner spinner,
    Waits waits) : IInAppStore, IStoreEventsEmitter
{
    /// <summary>From one attempt to reach the platform to the next.</summary>
    private static readonly int[] SecondsToRetry = [1, 10, 60, 120, 180];

    private readonly List<StoreItem> items = [];

    /// <summary>What the platform was asked to sell and hasn't answered yet.</summary>
    private readonly Dictionary<string, OpenPurchase> open = [];
    private Dictionary<string, Product>? products;
    private Task? initialization;
    private int attempts;

    public event Action? PurchasesInitialized;

    public event Action<StoreTransaction>? PurchaseStarted;

    public event Action<StoreTransaction, PurchaseFailure>? PurchaseFailed;

    public event Action<StoreTransaction>? PurchaseSuccessful;

    /// <summary>Called once, when all offers are known.</summary>
    public void Initialize()
    {
        items.AddRange(providers.SelectMany(provider => provider.PrepareStoreItems()));
        platform.Purchased += purchase => Complete(purchase).Forget();
        platform.PurchaseFailed += OnPurchaseFailed;
        internet.InternetAvailabilityChanged += isAvailable =>
        {
            if (isAvailable)
            {
                TryToInitialize().Forget();
            }
        };
        TryToInitialize().Forget();
    }

    public IReadOnlyList<T> All<T>()
        where T : StoreItem => [.. items.OfType<T>().Where(item => Find(item) is not null)];

    public string GetPrice(StoreItem item, float proportion = 1) => Find(item)?.GetPrice(proportion) ?? "";

    public async Task<bool> Buy(StoreItem item)
    {
        var transaction = new StoreTransaction(item, Find(item));
        PurchaseStarted.Raise(transaction);
        spinner.Show().Forget();
        if (!internet.CheckInternet(showNoInternetWindow: true))
        {
            return Fail(transaction, PurchaseFailedReason.NoInternetConnection);
        }

        await TryToInitialize();
        if (products is null)
        {
            return Fail(transaction, PurchaseFailedReason.StoreNotInitialized);
        }

        if (Find(item) is not { } product)
        {
            return Fail(transaction, PurchaseFailedReason.ProductNotAvailable);
        }

        if (open.TryGetValue(product.Id, out OpenPurchase? earlier))
        {
            // Nobody waits for that one any more. If it is paid after all, its content comes as that of an interrupted one.
            earlier.IsPaid.TrySetResult(false);
            return Fail(earlier.Transaction, PurchaseFailedReason.DuplicateTransaction);
        }

        var purchase = new OpenPurchase(transaction);
        open.Add(product.Id, purchase);
        try
        {
            // First: whatever happens to the game from now on, the save knows what was promised.
            purchases.Add(item);
            platform.Buy(product);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Buying {item.Id}");
            open.Remove(product.Id);
            return Fail(transaction, PurchaseFailedReason.InternalError);
        }

        return await purchase.IsPaid.Task;
    }

    private Product? Find(StoreItem item) => products?.GetValueOrDefault(item.InAppId);

    /// <summary>Over with this attempt, also when it fails; then others follow by themselves.</summary>
    private Task TryToInitialize()
    {
        if (products is null && initialization is not { IsCompleted: false })
        {
            initialization = Attempt();
        }

        return initialization!;

        async Task Attempt()
        {
            attempts++;
            if (await platform.Initialize(items.Select(item => item.InAppId).Distinct()) is { } sold)
            {
                products = sold.ToDictionary(product => product.Id);
                PurchasesInitialized.Raise();
            }
            else if (attempts <= SecondsToRetry.Length)
            {
                Retry(SecondsToRetry[attempts - 1]).Forget();
            }
        }

        async Task Retry(int seconds)
        {
            await waits.UnscaledSeconds(seconds);
            await TryToInitialize();
        }
    }

    private void OnPurchaseFailed(string productId, PlatformFailure failure)
    {
        if (open.Remove(productId, out OpenPurchase? purchase) && purchase.IsPaid.TrySetResult(false))
        {
            Fail(purchase.Transaction, new PurchaseFailure(PurchaseFailedReason.PlatformPurchasingError, failure));
        }
    }

    private bool Fail(StoreTransaction transaction, PurchaseFailedReason reason) => Fail(transaction, new PurchaseFailure(reason));

    private bool Fail(StoreTransaction transaction, PurchaseFailure failure)
    {
        spinner.Hide();
        PurchaseFailed.Raise(transaction, failure);
        return false;
    }

    /// <summary>
    /// The platform forgets a purchase only after the save knows it, with all that it gives. Until then it is reported again,
    /// and recognised by its transaction.
    /// </summary>
    private async Task Complete(PlatformPurchase purchase)
    {
        await purchases.WhenLoaded;
        if (purchases.IsCompleted(purchase) || TryGive(purchase))
        {
            await purchases.WhenSaved();
            platform.Confirm(purchase);
        }
    }

    /// <summary>All in one frame, so that one save has all of it or nothing.</summary>
    private bool TryGive(PlatformPurchase purchase)
    {
        bool isAwaited = open.Remove(purchase.ProductId, out OpenPurchase? awaited) && !awaited.IsPaid.Task.IsCompleted;
        PendingPurchaseData? promised = purchases.Find(purchase.ProductId);
        StoreItem? item = awaited?.Transaction.Item
            ?? items.Find(item => item.Id == promised?.ItemId)
            ?? items.Find(item => item.InAppId == purchase.ProductId);
        if (item is null)
        {
            Log.Error($"Somebody paid for {purchase.ProductId}, which isn't sold any more. It stays unconfirmed.");
            return false;
        }

        IReadOnlyList<Reward> content = promised?.CreateContent() ?? item.Content;
        purchases.Complete(purchase);
        statistics.Count(item);
        var transaction = new StoreTransaction(item, Find(item)) { TransactionId = purchase.TransactionId, IsRestored = !isAwaited };
        PurchaseSuccessful.Raise(transaction);
        var metadata = new RewardsMetadata { PurchasedWithRealMoney = true, Source = item.InAppId, SubSource = item.Id };
        if (isAwaited)
        {
            spinner.Hide();
            rewarder.GiveRewards(content, RewardGivingOptions.FullScreen, metadata);
            awaited!.IsPaid.SetResult(true);
        }
        else
        {
            rewarder.RegisterPendingRewards(content, metadata);
        }

        return true;
    }

    private sealed record OpenPurchase(StoreTransaction Transaction)
    {
        public TaskCompletionSource<bool> IsPaid { get; } = new();
    }
}

/// <summary>Opens the store. What was paid in an earlier run and never confirmed is reported from now on.</summary>
public sealed class InitializeStoreCommand : ExecutableCommand
{
    [Inject]
    private InAppStore Store { get; set; } = null!;

    protected override void ExecuteInternal() => Store.Initialize();
}

[Install]
internal sealed class StoreInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IInAppStore, IStoreEventsEmitter, InAppStore>().ImplementedBy<InAppStore>().AsSingleton();
        services.Add<IPurchasingService>().ImplementedBy<PlayMoneyTill>().AsSingleton();
    }
}
