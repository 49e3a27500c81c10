namespace Brightloom.Vantra.Meta.Features;

/// <summary>
/// Something in the lobby that the player finds closed at first. Derive from <see cref="MetaFeature"/> and mark the class with
/// <see cref="MetaFeatureAttribute"/>: without it the feature is open to everybody.
/// </summary>
public interface IMetaFeature
{
    /// <summary>Configurations and the views of the lobby name it by this.</summary>
    string Id { get; }

    bool IsUnlocked { get; }
}
