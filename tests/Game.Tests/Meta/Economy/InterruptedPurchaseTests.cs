using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Tests.Saves;
using Keystave.Saves;
using Keystave.Saves.Format;

namespace Brightloom.Vantra.Tests.Meta.Economy;

/// <summary>A player buys 80 gems, and the game is cut off.</summary>
public sealed class InterruptedPurchaseTests
{
    private const string Till = "till.json";

    [Fact]
    public void Whatever_the_moment_the_player_has_once_what_they_paid_for()
    {
        List<UserFolder> moments = [.. Buy("Pay"), .. Buy("Pay, but tell the game late")];

        // The start after that is cut off as well.
        moments.AddRange([.. moments.SelectMany(Start)]);
        Assert.InRange(moments.Count, 50, int.MaxValue);
        foreach (UserFolder folder in moments)
        {
            using TestGame game = Open(folder);
            bool isPaid = File.Exists(folder.PathOf(Till));
            game.PlayUntil(() => game.Shows("Fight!") && (!isPaid || File.ReadAllText(folder.PathOf(Till)) == "[]"));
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
        var disk = new Disk(game, folder);
        disk.PlayUntil(() => game.Shows("Fight!"));
        game.Resolve<IShopOpener>().OpenGemsShop();
        game.Play(1);
        game.Tap("$0.99");
        game.Tap(how);
        disk.Play(seconds: 15);
        game.SeeAll();
        return disk.Moments;
    }

    private static IEnumerable<UserFolder> Start(UserFolder folder)
    {
        using TestGame game = Open(folder);
        var disk = new Disk(game, folder);
        disk.PlayUntil(() => game.Shows("Fight!"));
        disk.Play(seconds: 1);
        game.SeeAll();
        return disk.Moments;
    }

    /// <summary>Its services are there, and nothing is read yet.</summary>
    private static TestGame Open(UserFolder folder)
    {
        var game = new TestGame(Platform.Headless() with { Folder = folder }, withPlayMoney: true);
        game.PlayUntil(() => game.Scenes.Contains(SceneNames.AppEnvironment));
        return game;
    }

    /// <summary>Writes at once, and keeps a copy of the folder each time that anything in it has changed.</summary>
    private sealed class Disk : ISaveIoWorker
    {
        private readonly TestGame game;
        private readonly UserFolder folder;
        private readonly ISaveIoWorker reader;
        private string till = "";

        public Disk(TestGame game, UserFolder folder)
        {
            this.game = game;
            this.folder = folder;
            SaveWorkers workers = game.Resolve<SaveWorkers>();
            reader = workers.Local;
            workers.Local = this;
            Keep();
        }

        public List<UserFolder> Moments { get; } = [];

        public void Play(double seconds)
        {
            double end = game.Loop.Clock.UnscaledNow + seconds;
            PlayUntil(() => game.Loop.Clock.UnscaledNow >= end);
        }

        public void PlayUntil(Func<bool> holds) => game.PlayUntil(() =>
        {
            if (till != ReadTill())
            {
                Keep();
            }

            return holds();
        });

        public Task<IReadOnlyList<SaveModel>> Read(Func<byte[], SaveModel> parse) => reader.Read(parse);

        public Task<bool> Write(string group, Lazy<byte[]> data)
        {
            File.WriteAllBytes(SaveFile.In(folder), data.Value);
            Keep();
            return Task.FromResult(true);
        }

        private void Keep()
        {
            till = ReadTill();
            var copy = UserFolder.Temporary();
            foreach (string file in folder.Find("save.main.dat").Concat(folder.Find(Till)))
            {
                File.Copy(file, copy.PathOf(Path.GetFileName(file)));
            }

            Moments.Add(copy);
        }

        private string ReadTill() => File.Exists(folder.PathOf(Till)) ? File.ReadAllText(folder.PathOf(Till)) : "";
    }
}
