namespace Brightloom.Vantra.Meta.Economy;

/// <summary>The short way to an amount of a currency: <c>CurrencyExt.Of&lt;SoftCurrency&gt;(50)</c>.</summary>
public static class CurrencyExt
{
    /// <summary>Here, and not only among the services, for the records of tables and saves, which know no service.</summary>
    public static ICurrencyFactory Factory { get; internal set; } = null!;

    public static Currency Of<T>(Amount amount)
        where T : CurrencyType<T>, new() => new(amount, CurrencyType<T>.Instance);

    /// <param name="name">Or its alias.</param>
    public static Currency Of(Amount amount, string name) => new(amount, Factory.TypeOf(name));
}
