namespace Brightloom.Vantra.Meta.Features;

[Config("meta_features", typeof(MetaFeaturesConfig))]
public interface IMetaFeaturesConfig
{
    /// <summary>Who has survived this many minutes gets the shop and the equipment before their episode.</summary>
    float ShopAndEquipTutorialUnlockMinute { get; }

    bool IsEnabled(string featureId);
}
