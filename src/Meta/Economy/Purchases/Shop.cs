namespace Brightloom.Vantra.Meta.Economy.Purchases;

/// <summary>The one door through which the game buys anything: for currency, for an advert or for nothing.</summary>
public interface IShop
{
    /// <summary>
    /// False when it wasn't paid; then nothing has changed, and the player knows why. The answer comes before the content has
    /// been shown.
    /// </summary>
    Task<bool> TryBuy(ShopTransactionArgs args);
}

/// <summary>Anything that <see cref="IShop"/> sells. An <see cref="IPriceProvider"/> knows its price.</summary>
public interface IPurchasable : IHasPrice;

/// <summary>What is bought, and what the player gets for it. Without content the buyer acts on the answer of the shop.</summary>
/// <param name="MetadataGetter">Where it was bought, for reports.</param>
public sealed record ShopTransactionArgs(IPurchasable Purchasable, Func<IRewardsMetadata> MetadataGetter)
{
    /// <summary>Called once the price is paid, so it may draw the content by lot.</summary>
    public Func<Reward>? SingleContentGetter { get; init; }

    /// <summary>For more than one reward, in place of <see cref="SingleContentGetter"/>.</summary>
    public Func<IEnumerable<Reward>>? MultipleContentGetter { get; init; }

    /// <summary>How the player sees the content arrive: on the full screen, unless something else is said.</summary>
    public RewardGivingOptions RewardGivingOptions { get; init; } = RewardGivingOptions.FullScreen;

    public IReadOnlyList<Reward> GetContainedRewards() =>
        MultipleContentGetter is not null ? [.. MultipleContentGetter()]
        : SingleContentGetter is not null ? [SingleContentGetter()]
        : [];
}

public interface IShopEventsEmitter
{
    /// <summary>For every price that was paid, before the content is given.</summary>
    event Action<ShopTransaction>? ShopTransactionOccured;
}

/// <summary>A price that was paid, and what it was paid for. A purchase with two prices is two transactions.</summary>
public sealed record ShopTransaction(
    IResolvedPrice ResolvedPrice, IRewardsMetadata Metadata, IReadOnlyList<Reward> ObtainedContent, IPurchasable Purchasable);

/// <inheritdoc cref="IShop"/>
internal sealed class Shop(
    IPriceFactory prices,
    IPurchaseHistory history,
    IRewarder rewarder,
    Installed<IPriceSpender> spenders) : IShop, IShopEventsEmitter
{
    /// <summary>What is being paid for: an advert takes its time, and the button may be pressed again.</summary>
    private readonly HashSet<object> underWay = [];

    public event Action<ShopTransaction>? ShopTransactionOccured;

    public async Task<bool> TryBuy(ShopTransactionArgs args)
    {
        object item = (args.Purchasable as ILoggablePurchasable)?.PurchasableId ?? (object)args.Purchasable;
        if (!underWay.Add(item))
        {
            return false;
        }

        try
        {
            IPrice price = prices.PreparePriceFor(args.Purchasable);
            IPriceSpender spender = spenders.For(price);
            IRewardsMetadata metadata = args.MetadataGetter();
            PriceSpendingResult payment = await spender.TrySpend(price);
            if (payment.IsSuccess)
            {
                Deliver(args, payment.ResolvedPrices, metadata);
            }

            return payment.IsSuccess;
        }
        finally
        {
            underWay.Remove(item);
        }
    }

    /// <summary>In the same frame as the payment, so that one save has both or neither.</summary>
    private void Deliver(ShopTransactionArgs args, IReadOnlyList<IResolvedPrice> paid, IRewardsMetadata metadata)
    {
        IReadOnlyList<Reward> content = GetContent(args, paid);
        if (args.Purchasable is ILoggablePurchasable item)
        {
            history.LogPurchase(item);
        }

        foreach (IResolvedPrice price in paid)
        {
            var transaction = new ShopTransaction(price, metadata, content, args.Purchasable);
            ShopTransactionOccured.Raise(transaction);
        }

        if (content.Count > 0)
        {
            rewarder.GiveRewards(content, args.RewardGivingOptions, metadata);
        }
    }

    /// <summary>Who paid for content that can't be made has all of it back.</summary>
    private IReadOnlyList<Reward> GetContent(ShopTransactionArgs args, IReadOnlyList<IResolvedPrice> paid)
    {
        try
        {
            return args.GetContainedRewards();
        }
        catch
        {
            foreach (IResolvedPrice price in paid)
            {
                spenders.For(price).GiveBack(price);
            }

            throw;
        }
    }
}

[Install]
internal sealed class ShopInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) => services.Add<IShop, IShopEventsEmitter>().ImplementedBy<Shop>().AsSingleton();
}
