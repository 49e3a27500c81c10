namespace Brightloom.Vantra.Meta.Economy;

/// <summary>Knows every currency by the names that tables and saves use.</summary>
public interface ICurrencyFactory
{
    /// <summary>The currency with exactly this name or alias; an unknown one throws.</summary>
    ICurrencyType TypeOf(string name);

    /// <summary>Null when no currency is called so.</summary>
    ICurrencyType? Find(string name);
}
