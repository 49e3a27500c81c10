namespace Brightloom.Vantra.Meta.Features;

/// <summary>Something in the lobby that the player finds closed at first. Derive from <see cref="MetaFeature"/>.</summary>
public interface IMetaFeature
{
    /// <summary>Configurations and the views of the lobby name it by this.</summary>
    string Id { get; }

    bool IsUnlocked { get; }
}
