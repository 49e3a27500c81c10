using Keystave.Json;

namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>What something costs. An <see cref="IPriceSpender"/> pays it; what is sold on a button also needs a look in <see cref="PriceView"/>.</summary>
public interface IPrice;

/// <summary>What was really paid.</summary>
public interface IResolvedPrice : IPrice;

public static class PriceExtensions
{
    /// <summary>It takes nothing that the player owns.</summary>
    public static bool IsFree(this IPrice? price) => price is FreePrice or AdPrice;
}

/// <summary>A price as it stands in a table: <c>{ "type": "currency", "Currency": { "Name": "gems", "Amount": 50 } }</c>.</summary>
public abstract class PriceConfig
{
    public abstract IPrice CreatePrice();
}

/// <summary>On a <see cref="PriceConfig"/>: what its records are called in tables.</summary>
public sealed class PriceConfigAttribute(string id) : IdAttribute(id);

/// <summary>Reads prices in tables. A record of an unknown type is taken for a plain amount of a currency.</summary>
internal sealed class PriceConfigConverter : AttributedObjectsConverter<PriceConfigAttribute, PriceConfig>
{
    protected override Type DefaultType() => typeof(SingleCurrencyPriceConfig);
}

/// <summary>Pays one kind of price. Derive from <see cref="TypedPriceSpender{T}"/>.</summary>
public interface IPriceSpender : IHandler<IPrice>
{
    /// <summary>Takes all of the price or nothing. Who fails has told the player why.</summary>
    Task<PriceSpendingResult> TrySpend(IPrice price);

    /// <summary>Gives back what was paid in vain.</summary>
    void GiveBack(IPrice paid);
}

/// <summary>Mark the class with <see cref="InstallAttribute"/>, and the shop finds it.</summary>
public abstract class TypedPriceSpender<T> : IPriceSpender
    where T : IPrice
{
    public bool CanProcess(IPrice price) => price is T;

    public Task<PriceSpendingResult> TrySpend(IPrice price) => TrySpendInternal((T)price);

    public void GiveBack(IPrice paid) => GiveBackInternal((T)paid);

    protected abstract Task<PriceSpendingResult> TrySpendInternal(T price);

    /// <summary>For every price that takes what the player owns. It is called with what was really paid.</summary>
    protected virtual void GiveBackInternal(T paid)
    {
    }
}

/// <param name="ResolvedPrices">What was paid.</param>
public sealed record PriceSpendingResult(bool IsSuccess, IReadOnlyList<IResolvedPrice> ResolvedPrices)
{
    public static PriceSpendingResult Fail { get; } = new(false, []);

    public static PriceSpendingResult Success(params IReadOnlyList<IResolvedPrice> prices) => new(true, prices);
}
