namespace Brightloom.Vantra.Meta.Economy;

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
