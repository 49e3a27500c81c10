namespace Brightloom.Framework.Connectivity;

/// <summary>Whether daily gifts, energy and the like may be given: the internet is there and the time is known to be right.</summary>
public interface IConnectivityChecker
{
    event Action<bool>? ConnectivityChanged;

    bool IsConnected();
}
