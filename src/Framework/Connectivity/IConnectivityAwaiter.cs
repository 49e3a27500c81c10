namespace Brightloom.Framework.Connectivity;

/// <summary>For those who need <see cref="IConnectivityChecker"/> to say yes just once.</summary>
public interface IConnectivityAwaiter
{
    Task WaitTillConnected();
}
