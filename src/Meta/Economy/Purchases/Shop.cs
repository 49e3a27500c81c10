using Brightloom.Engine.Frame;
using Brightloom.Vantra.Meta.Economy.Accounts;

namespace Brightloom.Vantra.Meta.Economy.Purchases;

/// <inheritdoc cref="IShop"/>
internal sealed class Shop(
    IPriceFactory prices,
    IPurchaseHistory history,
    IWallet wallet,
    IRewarder rewarder,
    IAttributedInstancesFactory<InstallAttribute, IPriceSpender> factory) : IShop, IShopEventsEmitter
{
    /// <summary>What is being paid for: an advert takes its time, and the button may be pressed again.</summary>
    private readonly HashSet<object> underWay = [];

    public event Action<ShopTransaction>? ShopTransactionOccured;

    // At the first purchase: by then the services of the spenders exist.
    private IPriceSpender[] Spenders => field ??= [.. factory.GetInstances()];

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
            IPriceSpender spender = Array.Find(Spenders, spender => spender.CanProcess(price))
                ?? throw new InvalidOperationException($"Nobody can pay {price}. Add a {nameof(TypedPriceSpender<>)} for it.");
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
            Handlers.Raise(ShopTransactionOccured, transaction, "A purchase");
        }

        if (content.Count > 0)
        {
            rewarder.GiveRewards(content, args.RewardGivingOptions, metadata);
        }
    }

    /// <summary>Who paid for content that can't be made has their money back.</summary>
    private IReadOnlyList<Reward> GetContent(ShopTransactionArgs args, IReadOnlyList<IResolvedPrice> paid)
    {
        try
        {
            return args.GetContainedRewards();
        }
        catch
        {
            foreach (SingleCurrencyPrice price in paid.OfType<SingleCurrencyPrice>())
            {
                wallet.Refund(new Currency(price.Currency.BaseAmount, price.Currency.CurrencyType), ResourceOrigin.Unknown);
            }

            throw;
        }
    }
}
