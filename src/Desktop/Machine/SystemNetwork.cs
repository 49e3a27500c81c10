using System.Net;
using System.Net.Sockets;

namespace Brightloom.Desktop.Machine;

/// <summary>Follows what the player's system knows of its network. It looks on another thread: the first look takes long.</summary>
public sealed class SystemNetwork : IDisposable
{
    // Nobody has these addresses: they are kept free for examples, so the way to them is the way to everywhere.
    private static readonly IPAddress[] Anywhere = [IPAddress.Parse("198.51.100.1"), IPAddress.Parse("2001:db8::1")];

    private readonly Timer looks;
    private volatile bool leadsOut = true;

    public SystemNetwork() => looks = new Timer(_ => leadsOut = Anywhere.Any(HasWayTo), null, TimeSpan.Zero, period: TimeSpan.FromSeconds(1));

    /// <summary>Whether there is a way out of this machine and its neighbourhood.</summary>
    public bool LeadsToTheInternet => leadsOut;

    public void Dispose() => looks.Dispose();

    /// <summary>Nothing is sent: with UDP, to connect only makes the system choose the way.</summary>
    private static bool HasWayTo(IPAddress address)
    {
        try
        {
            using var socket = new Socket(address.AddressFamily, SocketType.Dgram, ProtocolType.Udp);
            socket.Connect(address, port: 9);
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
