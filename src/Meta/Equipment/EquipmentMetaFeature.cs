/*
 * Declares equipment as a meta feature with the id "equipment" and episode 2 for its unlock.
 */
using Brightloom.Vantra.Meta.Features;

namespace Brightloom.Vantra.Meta.Equipment;

/// <summary>The wardrobe.</summary>
[MetaFeature]
public sealed class EquipmentMetaFeature : MetaFeatureByEpisodeOrTime
{
    public override string Id => "equipment";

    public override int UnlockInEpisode => 2;
}
