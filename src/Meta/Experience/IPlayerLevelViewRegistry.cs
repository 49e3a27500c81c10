namespace Brightloom.Vantra.Meta.Experience;

/// <summary>Where a view of the player's level reports. Only the one that came last is kept up to date.</summary>
public interface IPlayerLevelViewRegistry
{
    void RegisterView(IPlayerLevelView view);

    void UnregisterView(IPlayerLevelView view);
}
