namespace Brightloom.Vantra.Meta.Storefront.GoldPacks;

/// <summary>How much gold a pack holds and what it costs.</summary>
public sealed class GoldPackConfig : ICsvRecord
{
    /// <summary>Also the key of its name and the name of its picture. Saves count its purchases by this, so it stays.</summary>
    public string Id { get; set; } = "";

    /// <summary>It holds what the night watch earns in so many minutes.</summary>
    public int Time { get; set; }

    /// <summary>How often it is free each day.</summary>
    public int Free { get; set; }

    /// <summary>How often it may be had for an advert each day, after that.</summary>
    public int Ads { get; set; }

    /// <summary>What it costs from then on.</summary>
    public int Gems { get; set; }
}
