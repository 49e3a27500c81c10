namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <inheritdoc cref="IPriceFactory"/>
internal sealed class PriceFactory(IAttributedInstancesFactory<InstallAttribute, IPriceProvider> factory) : IPriceFactory
{
    // At the first price: by then the services of the providers exist.
    private IPriceProvider[] Providers => field ??= [.. factory.GetInstances()];

    public IPrice PreparePriceFor(IHasPrice hasPrice) =>
        Array.Find(Providers, provider => provider.CanProvidePriceFor(hasPrice))?.GetPriceFor(hasPrice)
        ?? throw new InvalidOperationException($"{hasPrice} has no price. Add a {nameof(TypedPriceProvider<>)} for it.");
}
