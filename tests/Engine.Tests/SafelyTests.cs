/*
 * Checks that Raise reaches the remaining listeners of an event when one throws, and logs the
 * failure.
 */
namespace Brightloom.Engine.Tests;

public sealed class SafelyTests
{
    private event Action? Rung;

    private event Action<string, int>? Counted;

    [Fact]
    public void A_listener_that_fails_keeps_an_event_from_nobody()
    {
        using var log = new LogLines();
        var heard = new List<string>();
        // The failing listener comes first, since a plain call of the event would end there.
        Rung += () => throw new InvalidOperationException("deaf");
        Rung += () => heard.Add("rung");
        Counted += (_, _) => throw new InvalidOperationException("can't count");
        Counted += (what, amount) => heard.Add($"{amount} {what}");

        Rung.Raise();
        Counted.Raise("bells", 3);

        Assert.Equal(["rung", "3 bells"], heard);
        // Raise is handed no name, yet the line must say which event it was.
        Assert.Single(log.With("A listener of Rung: System.InvalidOperationException: deaf"));
        Assert.Single(log.With("A listener of Counted"));
    }
}
