namespace Brightloom.Framework.ForceUpdate;

/// <summary>Tells whether a version of the game is too old to be played.</summary>
public interface IForceUpdateChecker
{
    bool IsForceUpdatedNeeded(string version);
}
