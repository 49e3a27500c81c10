using Brightloom.Engine.Resources;
using Keystave.Saves;
using Keystave.Saves.Format;

namespace Keystave.Tests.Saves;

public class CrashTests
{
    /// <summary>What a crash leaves is what is on the disk at that moment, so a copy taken while the game writes will do.</summary>
    [Fact]
    public async Task A_game_that_crashes_while_it_saves_starts_with_the_last_state_or_the_one_before_it()
    {
        UserFolder folder = UserFolder.Temporary();
        var game = new SavingGame(folder);
        Task playing = Task.Run(game.Play);
        try
        {
            for (int crash = 0; crash < 100; crash++)
            {
                int saved = game.Saved;
                UserFolder left = CopyOf(folder);
                int begun = game.Begun;
                using (var next = new SaveRun(left))
                {
                    Assert.InRange(SavingGame.NumberOf(next.Bag), saved, begun);
                    next.Bag.Fill(begun + 1, 1);
                    next.Step();
                }

                using var afterThat = new SaveRun(left);
                Assert.Equal(begun + 1, SavingGame.NumberOf(afterThat.Bag));
            }
        }
        finally
        {
            game.IsOver = true;
            await playing;
        }

        folder.Delete();
    }

    private static UserFolder CopyOf(UserFolder folder)
    {
        UserFolder copy = UserFolder.Temporary();
        File.WriteAllText(copy.PathOf("save.main.dat.tmp"), "half a sa");
        foreach (string name in new[] { "save.main.dat", "save.main.dat.bak" })
        {
            try
            {
                using var file = new FileStream(folder.PathOf(name), FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
                using FileStream copied = File.Create(copy.PathOf(name));
                file.CopyTo(copied);
            }
            catch (FileNotFoundException)
            {
                // Not there at this moment.
            }
        }

        return copy;
    }

    /// <summary>Changes its state and saves it as fast as it can.</summary>
    private sealed class SavingGame(UserFolder folder) : ISaveIoWorker
    {
        private readonly SaveRun run = new(folder);
        private ISaveIoWorker? disk;
        private volatile int begun;
        private volatile int saved;
        private volatile bool isOver;

        /// <summary>The number of the last state whose writing began.</summary>
        public int Begun => begun;

        /// <summary>The number of the last state whose writing ended.</summary>
        public int Saved => saved;

        public bool IsOver
        {
            set => isOver = value;
        }

        /// <summary>All items bear the number of their state; a new player has only a map.</summary>
        public static int NumberOf(Bag bag) =>
            bag.Items.Distinct().Single() is var item && item == "map" ? 0 : int.Parse(item["item ".Length..]);

        public void Play()
        {
            SaveWorkers workers = run.Resolve<SaveWorkers>();
            disk = workers.Local;
            workers.Local = this;
            while (!isOver)
            {
                if (saved == begun)
                {
                    run.Bag.Fill(begun + 1, 30);
                }

                run.Step();
            }

            run.Dispose();
        }

        public Task<IReadOnlyList<SaveModel>> Read(Func<byte[], SaveModel> parse) => disk!.Read(parse);

        public async Task<bool> Write(string group, Lazy<byte[]> data)
        {
            begun = NumberOf(run.Bag);
            bool isWritten = await disk!.Write(group, data);
            saved = begun;
            return isWritten;
        }
    }
}
