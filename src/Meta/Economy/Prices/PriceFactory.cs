namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>Knows what anything costs at the moment.</summary>
public interface IPriceFactory
{
    IPrice PreparePriceFor(IHasPrice hasPrice);
}

/// <summary>What an <see cref="IPriceProvider"/> knows the price of.</summary>
public interface IHasPrice;

/// <summary>Knows the price of some things. Derive from <see cref="TypedPriceProvider{T}"/>.</summary>
public interface IPriceProvider
{
    bool CanProvidePriceFor(IHasPrice hasPrice);

    IPrice GetPriceFor(IHasPrice hasPrice);
}

/// <summary>
/// Knows the price of one kind of things. Mark the class with <see cref="InstallAttribute"/>, and the factory finds it.
/// </summary>
public abstract class TypedPriceProvider<T> : IPriceProvider
    where T : IHasPrice
{
    public bool CanProvidePriceFor(IHasPrice hasPrice) => hasPrice is T;

    public IPrice GetPriceFor(IHasPrice hasPrice) => GetPriceInternal((T)hasPrice);

    protected abstract IPrice GetPriceInternal(T hasPrice);
}

/// <inheritdoc cref="IPriceFactory"/>
internal sealed class PriceFactory(IAttributedInstancesFactory<InstallAttribute, IPriceProvider> factory) : IPriceFactory
{
    // At the first price: by then the services of the providers exist.
    private IPriceProvider[] Providers => field ??= [.. factory.GetInstances()];

    public IPrice PreparePriceFor(IHasPrice hasPrice) =>
        Array.Find(Providers, provider => provider.CanProvidePriceFor(hasPrice))?.GetPriceFor(hasPrice)
        ?? throw new InvalidOperationException($"{hasPrice} has no price. Add a {nameof(TypedPriceProvider<>)} for it.");
}

/// <summary>Binds the prices and has tables read them.</summary>
[Install]
internal sealed class PricesInstaller : ModuleInstaller<PricesInstaller.Launcher>
{
    public override void Install(IServicesRegistry services) => services.Add<IPriceFactory>().ImplementedBy<PriceFactory>().AsSingleton();

    internal sealed class Launcher(IConfigsConfigurator configs) : ModuleLauncher
    {
        public override void Launch() => configs.RegisterConverter(new PriceConfigConverter());
    }
}
