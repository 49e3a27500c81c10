namespace Brightloom.Vantra.Meta.Economy.Purchases;

public interface IPurchaseHistoryCleaner
{
    void RemoveAll(Predicate<PurchaseLogEntry> filter);
}
