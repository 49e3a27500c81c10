/*
 * Checks which purchases the clean-up command keeps. Entries are loaded through the save
 * interface, the command runs, and the entries are read back the same way, as distances from the
 * start of the day.
 */
using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.Time;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Keystave.Commands;
using Keystave.Saves;

namespace Brightloom.Vantra.Tests.Meta.Economy;

public sealed class PurchaseHistoryTests
{
    /// <summary>
    /// A day runs from its start to 23:59:59. One second earlier and 9000 days later both go, but
    /// only once the time is trusted.
    /// </summary>
    [Theory]
    [InlineData(true, "0:00:00, 23:59:59")]
    [InlineData(false, "-0:00:01, 0:00:00, 23:59:59, 9000.00:00:00")]
    public void When_the_day_is_known_only_its_purchases_are_kept(bool isConnected, string expected)
    {
        var lobby = new TestLobby();
        IRefreshTime day = lobby.Resolve<IRefreshTime>();
        var history = (ISaveable)lobby.Resolve<IPurchaseHistory>();
        DateTime start = day.LastRefreshTime;
        TimeSpan[] times = [TimeSpan.FromSeconds(-1), TimeSpan.Zero, new(23, 59, 59), TimeSpan.FromDays(9000)];
        history.Deserialize(new PurchaseHistorySaveData { Entries = [.. times.Select(time => new PurchaseLogEntry("energy", start + time))] }, default);

        if (isConnected)
        {
            // Without this the day is not known, and the command has to leave all four entries.
            lobby.Resolve<ITimeValidator>().TrustLocalTime();
        }

        lobby.Resolve<IExecutor>().Execute<RemoveOldPurchaseHistoryCommand>();

        IEnumerable<TimeSpan> kept = ((PurchaseHistorySaveData)history.Serialize()).Entries.Select(entry => entry.Time - start);
        Assert.Equal(expected.Split(", ").Select(TimeSpan.Parse), kept);
    }
}
