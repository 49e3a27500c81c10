namespace Brightloom.Framework.Connectivity;

/// <summary>Lets a developer play as if there were no connection, until it is restored or the game ends.</summary>
public interface IConnectivityDebug
{
    bool IsForceDisabled { get; }

    void ForceDisableConnectivity();

    void RestoreConnectivityChecks();
}
