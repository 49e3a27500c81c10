namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>Knows what anything costs at the moment.</summary>
public interface IPriceFactory
{
    IPrice PreparePriceFor(IHasPrice hasPrice);
}

/// <summary>What an <see cref="IPriceProvider"/> knows the price of.</summary>
public interface IHasPrice;

/// <summary>Knows the price of some things. Derive from <see cref="TypedPriceProvider{T}"/>.</summary>
public interface IPriceProvider : IHandler<IHasPrice>
{
    bool CanProvidePriceFor(IHasPrice hasPrice);

    IPrice GetPriceFor(IHasPrice hasPrice);

    bool IHandler<IHasPrice>.CanProcess(IHasPrice thing) => CanProvidePriceFor(thing);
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
internal sealed class PriceFactory(Installed<IPriceProvider> providers) : IPriceFactory
{
    public IPrice PreparePriceFor(IHasPrice hasPrice) => providers.For(hasPrice).GetPriceFor(hasPrice);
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
