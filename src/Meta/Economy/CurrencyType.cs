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

    /// <summary>The name of its picture.</summary>
    string Icon { get; }

    /// <summary>How precious a reward of it looks.</summary>
    RewardGrade Grade { get; }

    /// <summary>How a reward of it is heard.</summary>
    RewardSound Sound { get; }
}

/// <summary>
/// Base of all currencies. Mark a new one with <see cref="InstallAttribute"/>, and tables and saves can name it. Its texts
/// stand under "name_" and "desc_" with its alias.
/// </summary>
/// <typeparam name="T">The currency itself.</typeparam>
public abstract class CurrencyType<T> : ICurrencyType
    where T : CurrencyType<T>, new()
{
    public static T Instance { get; } = new();

    public ICurrencyType SingleInstance => Instance;

    public abstract string Name { get; }

    public virtual string? Alias => null;

    public virtual string? AnalyticalId => Alias;

    public abstract string Icon { get; }

    public virtual RewardGrade Grade => RewardGrade.Normal;

    public virtual RewardSound Sound => RewardSound.None;
}

/// <summary>On the currencies whose balance the player always sees; a price in any other one says how much they have.</summary>
public interface IMainCurrency : ICurrencyType;
