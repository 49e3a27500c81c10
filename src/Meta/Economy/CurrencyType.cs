namespace Brightloom.Vantra.Meta.Economy;

/// <summary>
/// Base of all currencies. Mark a new one with <see cref="InstallAttribute"/>, and tables and saves can name it. Its picture
/// stands in "IconsProvider.json" under its name, its texts under "name_" and "desc_" with its alias.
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
}
