/*
 * Checks the network time provider against a time server on this machine, with a device clock that
 * stands still unless a test moves it. Ask makes a provider with the given server and patience; an
 * unusable answer, or none at all, has to come back as null and not as an exception.
 */
using Brightloom.Framework.Time;

namespace Brightloom.Framework.Tests.Time;

public sealed class NtpTimeProviderTests
{
    private static readonly DateTime Now = new(2026, 5, 10, 12, 0, 0, 500, DateTimeKind.Utc);

    private readonly ManualTime device = new("2020-01-01 00:00");

    public static TheoryData<string, byte[]?> BadAnswers => new()
    {
        { "none in time", null },
        { "empty", [] },
        { "short", TimeServer.Tell(Now)[..47] },
        { "the question itself", [0x1B, .. TimeServer.Tell(Now)[1..]] },
        { "no time", [0x1C, .. new byte[47]] },
        { "before the game was made", TimeServer.Tell(new DateTime(2024, 12, 31, 0, 0, 0, DateTimeKind.Utc)) },
        { "the far future", TimeServer.Tell(new DateTime(2101, 1, 1, 0, 0, 0, DateTimeKind.Utc)) },
    };

    [Theory]
    [MemberData(nameof(BadAnswers))]
    public async Task A_bad_answer_is_no_time(string what, byte[]? answer)
    {
        using var server = new TimeServer(_ => answer);

        // A silent server uses up the whole patience, so it is kept short for that case.
        DateTime? time = await Ask(server.Address, answer is null ? 0.2 : 5);

        Assert.True(time is null, $"{what}: {time}");
    }

    [Theory]
    [InlineData(2026)]
    [InlineData(2040)]
    public async Task A_good_answer_is_corrected_by_half_of_its_way(int year)
    {
        // In 2040 the seconds since 1900 no longer fit into 32 bits, so the provider has to
        // recognise the second round of the counter.
        DateTime now = Now.AddYears(year - Now.Year);
        byte[] asked = [];
        using var server = new TimeServer(question =>
        {
            asked = question;
            // The way there and back takes 40 ms, so the answer is moved on by 20 ms at most.
            device.Pass(TimeSpan.FromMilliseconds(40));
            return TimeServer.Tell(now);
        });

        DateTime? time = await Ask(server.Address, 5);

        Assert.Equal([0x1B, .. new byte[47]], asked);

        // The question may still count as being sent when the server already passes the time.
        Assert.InRange((time!.Value - now).TotalMilliseconds, -0.001, 20.001);
    }

    [Fact]
    public async Task A_server_that_does_not_exist_is_no_time() => Assert.Null(await Ask("nowhere.invalid", 5));

    private Task<DateTime?> Ask(string server, double seconds) =>
        new NtpTimeProvider(new TimeSettings { Server = server }, device) { Patience = TimeSpan.FromSeconds(seconds) }.GetNetworkTime();
}
