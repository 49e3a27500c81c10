namespace Brightloom.Vantra.Meta.Economy.Accounts;

/// <summary>Where currency comes from. What isn't known to be free counts as paid for.</summary>
public enum ResourceOrigin
{
    Unknown = 0,
    Free = 1,
    Paid = 2,
}
