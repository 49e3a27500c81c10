namespace Brightloom.Vantra.Meta.Features;

public sealed class MetaFeaturesConfig : ConfigFile, IMetaFeaturesConfig
{
    public float ShopAndEquipTutorialUnlockMinute { get; set; }

    /// <summary>Ids of the features that are switched off.</summary>
    public List<string> Blacklist { get; set; } = [];

    public bool IsEnabled(string featureId) => !Blacklist.Contains(featureId);
}
