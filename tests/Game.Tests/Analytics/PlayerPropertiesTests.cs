/*
 * Checks how the event log states the player's properties at a start and how it tells their
 * changes. Two games run one after the other on the same folder and the same manual clock, and the
 * lines of the second are compared.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Tests.Time;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;

namespace Brightloom.Vantra.Tests.Analytics;

public class PlayerPropertiesTests
{
    [Fact]
    public void The_event_log_knows_the_player_at_each_start_and_tells_what_changes()
    {
        UserFolder folder = UserFolder.Temporary();
        var time = new ManualTime("2026-12-24 18:00");
        using (TestGame first = Start())
        {
            first.Resolve<IWallet>().Add(CurrencyExt.Of<SoftCurrency>(250), ResourceOrigin.Free);
            first.Play(1);
            first.Loop.App.Close();
        }

        // Thirty hours hold one full day, hence lt_days is 1 at the second start.
        time.Pass(TimeSpan.FromHours(30));
        using TestGame second = Start();
        second.Resolve<IWallet>().Spend(CurrencyExt.Of<SoftCurrency>(50));
        second.Fight();
        // These hours pass during the fight: 20 times 60 gives the playtime of 1200, and 50 hours
        // since the first start make lt_days 2.
        time.Pass(TimeSpan.FromHours(20));
        second.Play(1);
        second.GoHome();
        second.Loop.App.Close();

        string log = File.ReadAllText(folder.PathOf("events.log"));
        // The log goes on from start to start, so what follows the last dashes belongs to the
        // second game.
        string[] lines = log[log.LastIndexOf("---", StringComparison.Ordinal)..].Split('\n');
        // Assert.Single also fails on a line told twice, not just on a missing one.
        Assert.All(
            [
                "c_date is 2026-12-24", "lt_sessions is 2", "lt_days is 1", "lt_days is now 2, was 1", "lvl_main is 1", "lvl_episode is 1",
                "lt_core_playtime is now 1200, was 0", "res_energy_balance is 60", "res_energy_balance is now 55, was 60", "res_soft_balance is 250", "res_soft_balance is now 200, was 250",
            ],
            told => Assert.Single(lines, line => line.TrimEnd().EndsWith("  " + told, StringComparison.Ordinal)));

        TestGame Start()
        {
            var game = new TestGame(Platform.Headless() with { Folder = folder, Time = time });
            game.WaitForLobby();
            return game;
        }
    }
}
