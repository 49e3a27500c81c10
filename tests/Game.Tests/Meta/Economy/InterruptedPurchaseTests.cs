/*
 * Checks that a purchase survives a game cut off at any of the moments a WatchedDisk gathers. Buy
 * plays a purchase through and returns the folders gathered on the way, and Start does the same
 * for a mere start from such a folder. The test then opens each distinct folder, plays until
 * things settle and compares the wallet and the statistics with what was paid.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Tests.Time;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Tests.Saves;

namespace Brightloom.Vantra.Tests.Meta.Economy;

/// <summary>A player buys 80 gems, and the game is cut off.</summary>
public sealed class InterruptedPurchaseTests
{
    [Fact]
    public void Whatever_the_moment_the_player_has_once_what_they_paid_for()
    {
        List<UserFolder> moments = [.. Buy("Pay"), .. Buy("Pay, but tell the game late")];

        // The start after that is cut off as well.
        moments.AddRange([.. moments.DistinctBy(WatchedDisk.ContentOf).SelectMany(Start)]);
        // Guards against an empty pass: with few or no moments the loop below would prove little.
        Assert.InRange(moments.Count, 50, int.MaxValue);
        foreach (UserFolder folder in moments.DistinctBy(WatchedDisk.ContentOf))
        {
            using TestGame game = Open(folder);
            // The till shows whether the player had paid when the game was cut off, so it is
            // looked at before the game plays on.
            bool isPaid = File.Exists(folder.PathOf(WatchedDisk.Till));
            // After a payment the lobby alone is not enough. The till must also be down to an
            // empty list.
            game.PlayUntil(() => game.Shows("Fight!") && (!isPaid || File.ReadAllText(folder.PathOf(WatchedDisk.Till)) == "[]"));
            game.SeeAll();
            Assert.Equal(
                (isPaid ? 80 : 0, isPaid ? 1 : 0),
                ((int)game.Resolve<IWallet>().GetAmountOf<HardCurrency>(), game.Resolve<IStoreStatistics>().PurchasesMade.Count));
        }
    }

    private static IEnumerable<UserFolder> Buy(string how)
    {
        var folder = UserFolder.Temporary();
        using TestGame game = Open(folder);
        // The watch begins before anything is read, so moments during loading count too.
        var disk = new WatchedDisk(game, folder);
        disk.PlayUntil(() => game.Shows("Fight!"));
        game.UnlockShop();
        game.Resolve<IShopOpener>().OpenGemsShop();
        game.Play(1);
        game.Tap("$0.99");
        game.Tap(how);
        // Long enough for the purchase that the game is told of late.
        disk.Play(seconds: 15);
        game.SeeAll();
        return disk.Moments;
    }

    private static IEnumerable<UserFolder> Start(UserFolder folder)
    {
        using TestGame game = Open(folder);
        var disk = new WatchedDisk(game, folder);
        disk.PlayUntil(() => game.Shows("Fight!"));
        disk.Play(seconds: 1);
        game.SeeAll();
        return disk.Moments;
    }

    /// <summary>Its services are there, and nothing is read yet.</summary>
    private static TestGame Open(UserFolder folder)
    {
        var game = new TestGame(Platform.Headless() with { Folder = folder, Time = new ManualTime("2026-05-12 12:00") }, withPlayMoney: true);
        game.PlayUntil(() => game.Scenes.Contains(SceneNames.AppEnvironment));
        return game;
    }
}
