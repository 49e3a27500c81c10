using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Features;

namespace Brightloom.Vantra.Meta.Storefront;

/// <summary>The shop opens together with the wardrobe.</summary>
[MetaFeature]
public sealed class ShopMetaFeature(IBestStageTimeProvider best) : MetaFeatureByEpisode
{
    public override string Id => "shop";

    public override int UnlockInEpisode => 2;

    protected override bool IsUnlockedInternal =>
        base.IsUnlockedInternal || best.CurrentStageBestTime.TotalMinutes >= FeaturesConfig.ShopAndEquipTutorialUnlockMinute;
}
