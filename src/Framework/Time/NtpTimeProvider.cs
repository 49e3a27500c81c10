using System.Buffers.Binary;
using System.Net.Sockets;
using Keystave.Modules;
using Keystave;

namespace Brightloom.Framework.Time;

/// <summary>A time server.</summary>
public interface INetworkTimeProvider
{
    /// <summary>False when this build names no server: then nothing is ever asked.</summary>
    bool HasServer { get; }

    /// <summary>The time in UTC, or null when there was no answer that can be believed.</summary>
    Task<DateTime?> GetNetworkTime();
}

/// <summary>Asks the server of the settings for the time, by SNTP.</summary>
public sealed class NtpTimeProvider(TimeSettings settings, TimeProvider device) : INetworkTimeProvider
{
    private const int MessageLength = 48;
    private const byte Version3Client = 0x1B;
    private const int ServerMode = 4;
    private const int TransmitTime = 40;

    /// <summary>How long one exchange may take, with the search for the server's address.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(5);

    public bool HasServer => settings.Server.Length > 0;

    public async Task<DateTime?> GetNetworkTime()
    {
        try
        {
            string[] address = settings.Server.Split(':');
            int port = address.Length > 1 ? int.Parse(address[1]) : 123;
            using var timeout = new CancellationTokenSource(Patience);
            using var socket = new Socket(SocketType.Dgram, ProtocolType.Udp);
            await socket.ConnectAsync(address[0], port, timeout.Token);

            byte[] question = new byte[MessageLength];
            question[0] = Version3Client;
            await socket.SendAsync(question, timeout.Token);
            long sent = device.GetTimestamp();
            byte[] answer = new byte[512];
            int length = await socket.ReceiveAsync(answer, timeout.Token);
            return Read(answer.AsSpan(0, length)) + (device.GetElapsedTime(sent) / 2);
        }
        catch (Exception exception) when (exception is SocketException or OperationCanceledException)
        {
            return null;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Asking the time server \"{settings.Server}\"");
            return null;
        }
    }

    private static DateTime? Read(ReadOnlySpan<byte> answer)
    {
        if (answer.Length < MessageLength || (answer[0] & 7) != ServerMode)
        {
            return null;
        }

        long seconds = BinaryPrimitives.ReadUInt32BigEndian(answer[TransmitTime..]);
        long fraction = BinaryPrimitives.ReadUInt32BigEndian(answer[(TransmitTime + 4)..]);
        if (seconds == 0)
        {
            return null;
        }

        if (seconds < 1L << 31)
        {
            // The counter began anew in 2036.
            seconds += 1L << 32;
        }

        DateTime time = new DateTime(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc)
            .AddTicks((seconds * TimeSpan.TicksPerSecond) + ((fraction * TimeSpan.TicksPerSecond) >> 32));
        return time >= ITimeProvider.Earliest && time.Year < 2100 ? time : null;
    }
}

/// <summary>The section "time" of the build's settings.</summary>
[InstallWithId("time")]
public sealed class TimeSettings : IAppSettingsSection
{
    /// <summary>An NTP server, "host" or "host:port". Empty: the clock of the device is trusted and nobody is asked.</summary>
    public string Server { get; set; } = "";

    /// <summary>Off for developers who want to move the clock with <see cref="IConfigurableTime"/>: the device is trusted then.</summary>
    public bool Validate { get; set; } = true;
}
