using Brightloom.Vantra.Meta.Features;

namespace Brightloom.Vantra.Meta.Storefront;

/// <summary>The shop opens together with the wardrobe.</summary>
[MetaFeature]
public sealed class ShopMetaFeature : MetaFeatureByEpisodeOrTime
{
    public override string Id => "shop";

    public override int UnlockInEpisode => 2;
}
