using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Features;

namespace Brightloom.Vantra.Meta.Equipment;

/// <summary>The wardrobe opens with the second episode, or earlier for who has held out long enough in the first.</summary>
[MetaFeature]
public sealed class EquipmentMetaFeature(IBestStageTimeProvider best) : MetaFeatureByEpisode
{
    public override string Id => "equipment";

    public override int UnlockInEpisode => 2;

    protected override bool IsUnlockedInternal =>
        base.IsUnlockedInternal || best.CurrentStageBestTime.TotalMinutes >= FeaturesConfig.ShopAndEquipTutorialUnlockMinute;
}
