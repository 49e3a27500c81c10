namespace Brightloom.Vantra.Meta.Economy.Purchases;

/// <param name="Id">Of what was bought.</param>
/// <param name="Time">In UTC, by the clock that the player can't turn.</param>
public sealed record PurchaseLogEntry(string Id, DateTime Time);
