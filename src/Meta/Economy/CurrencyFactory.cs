namespace Brightloom.Vantra.Meta.Economy;

/// <summary>Knows every currency by the names that tables and saves use.</summary>
public interface ICurrencyFactory
{
    /// <summary>The currency with exactly this name or alias; an unknown one throws.</summary>
    ICurrencyType TypeOf(string name);

    /// <summary>Null when no currency is called so.</summary>
    ICurrencyType? Find(string name);
}

/// <inheritdoc cref="ICurrencyFactory"/>
internal sealed class CurrencyFactory : ICurrencyFactory
{
    private readonly Dictionary<string, ICurrencyType> currenciesByName = [];

    public CurrencyFactory()
    {
        foreach (ICurrencyType type in Types.AnnotatedWith<InstallAttribute>().WithParent(typeof(ICurrencyType)).TypesOnly().CreateInstances<ICurrencyType>())
        {
            currenciesByName.Add(type.Name, type.SingleInstance);
            if (type.Alias is { } alias)
            {
                currenciesByName.Add(alias, type.SingleInstance);
            }
        }
    }

    public ICurrencyType TypeOf(string name) => Find(name) ?? throw new KeyNotFoundException(
        $"No such currency found: \"{name}\". Try these: \"{string.Join("\", \"", currenciesByName.Keys)}\", or add a new currency type.");

    public ICurrencyType? Find(string name) => currenciesByName.GetValueOrDefault(name);
}

/// <summary>Binds the currencies and what they come to.</summary>
[Install]
internal sealed class EconomyInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<ICurrencyFactory>().ImplementedByInstance(CurrencyExt.Factory = new CurrencyFactory());
        services.Add<ICurrencyPackFactory, ICurrencyPackModifiersRegistry>().ImplementedBy<CurrencyPackFactory>().AsSingleton();
    }
}
