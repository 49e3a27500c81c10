using Brightloom.Framework.Ads;

namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>An advert, watched to its end.</summary>
/// <param name="Metadata">Where the player chose to watch it, for reports.</param>
public sealed record AdPrice(AdMetadata? Metadata = null) : IResolvedPrice;
