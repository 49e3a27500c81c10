namespace Brightloom.Vantra.Meta.Economy;

/// <summary>What is counted: gold, gems and the like. Derive from <see cref="CurrencyType{T}"/>.</summary>
public interface ICurrencyType
{
    /// <summary>The one object that stands for this currency everywhere, so that currencies are compared by reference.</summary>
    ICurrencyType SingleInstance { get; }

    /// <summary>Its name in saves and tables: never changed once released.</summary>
    string Name { get; }

    /// <summary>A short name for tables and text keys, "gold".</summary>
    string? Alias { get; }

    /// <summary>Its name in reports.</summary>
    string? AnalyticalId { get; }
}
