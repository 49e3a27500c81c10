namespace Brightloom.Vantra.Meta.Economy.Purchases;

public sealed class PurchaseHistorySaveData : SaveComponent
{
    public override string Name => "Purchases";

    public List<PurchaseLogEntry> Entries { get; set; } = [];
}
