namespace Brightloom.Vantra.Meta.Features;

[Config("meta_features", typeof(MetaFeaturesConfig))]
public interface IMetaFeaturesConfig
{
    /// <summary>Who has survived this many minutes gets the shop and the equipment before their episode.</summary>
    float ShopAndEquipTutorialUnlockMinute { get; }

    bool IsEnabled(string featureId);
}

public sealed class MetaFeaturesConfig : ConfigFile, IMetaFeaturesConfig
{
    public float ShopAndEquipTutorialUnlockMinute { get; set; }

    /// <summary>Ids of the features that are switched off.</summary>
    public List<string> Blacklist { get; set; } = [];

    public bool IsEnabled(string featureId) => !Blacklist.Contains(featureId);
}
