namespace Brightloom.Vantra.Meta.Economy.Accounts;

/// <summary>The wallet's book on one currency: what is there and what was spent, apart for free and for paid money.</summary>
internal sealed class Account
{
    public double AmountFree { get; set; }

    public double SpentFree { get; set; }

    public double AmountPaid { get; set; }

    public double SpentPaid { get; set; }

    public double Amount => AmountFree + AmountPaid;
}
