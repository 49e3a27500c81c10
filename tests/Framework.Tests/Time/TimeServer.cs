/*
 * Answers UDP questions on the loopback address for the tests of the time provider. The
 * constructor starts Serve, which hands each question to the given function until Dispose closes
 * the socket; the pending receive then throws, and that ends the loop.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Brightloom.Framework.Tests.Time;

/// <summary>A time server on this machine that answers whatever a test wants.</summary>
internal sealed class TimeServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free port, which Address then reports.
    /// </summary>
    private readonly UdpClient socket = new(new IPEndPoint(IPAddress.Loopback, 0));

    /// <param name="answer">From the question to the answer; null stays silent.</param>
    public TimeServer(Func<byte[], byte[]?> answer) => _ = Serve(answer);

    public string Address => $"127.0.0.1:{((IPEndPoint)socket.Client.LocalEndPoint!).Port}";

    /// <summary>A correct answer.</summary>
    public static byte[] Tell(DateTime time)
    {
        double seconds = (time - new DateTime(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc)).TotalSeconds;
        byte[] answer = new byte[48];
        answer[0] = 0x1C;
        // The seconds since 1900 keep only their low 32 bits, so they start again from zero in
        // 2036. The fraction counts in 1/2^32 of a second: 0.5 becomes 2147483648.
        BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(40), unchecked((uint)(long)seconds));
        BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(44), (uint)(seconds % 1 * (1L << 32)));
        return answer;
    }

    public void Dispose() => socket.Dispose();

    private async Task Serve(Func<byte[], byte[]?> answer)
    {
        try
        {
            while (true)
            {
                UdpReceiveResult question = await socket.ReceiveAsync().ConfigureAwait(false);
                if (answer(question.Buffer) is { } bytes)
                {
                    await socket.SendAsync(bytes, question.RemoteEndPoint).ConfigureAwait(false);
                }
            }
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
            // The test is over.
        }
    }
}
