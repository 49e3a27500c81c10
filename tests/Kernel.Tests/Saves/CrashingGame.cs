using Brightloom.Engine.Resources;
using Keystave.Saves;
using Keystave.Saves.Format;

namespace Keystave.Tests.Saves;

/// <summary>
/// A game that changes its state and saves it as fast as it can until it is killed. It reports what it found at its
/// start and the number of each state whose writing begins and ends.
/// </summary>
internal static class CrashingGame
{
    private const int ItemCount = 3000;

    public static void Main(string[] arguments)
    {
        using var run = new SaveRun(new UserFolder(arguments[0]));
        int number = NumberOf(run.Bag);
        Console.WriteLine("found " + number);

        SaveWorkers workers = run.Resolve<SaveWorkers>();
        var reporter = new Reporter(workers.Local, run.Bag);
        workers.Local = reporter;
        while (true)
        {
            if (!reporter.IsWriting)
            {
                run.Bag.Fill(++number, ItemCount);
            }

            run.Step();
        }
    }

    /// <summary>All items bear the number of their state; a new player has only a map.</summary>
    private static int NumberOf(Bag bag) =>
        bag.Items.Distinct().Single() is var item && item == "map" ? 0 : int.Parse(item["item ".Length..]);

    private sealed class Reporter(ISaveIoWorker inner, Bag bag) : ISaveIoWorker
    {
        public bool IsWriting { get; private set; }

        public Task<IReadOnlyList<SaveModel>> Read(Func<byte[], SaveModel> parse) => inner.Read(parse);

        public async Task<bool> Write(string group, Lazy<byte[]> data)
        {
            IsWriting = true;
            int state = NumberOf(bag);
            Console.WriteLine("begun " + state);
            bool isWritten = await inner.Write(group, data);
            Console.WriteLine("saved " + state);
            IsWriting = false;
            return isWritten;
        }
    }
}
