using System.Diagnostics;
using System.Globalization;
using Brightloom.Bench.Harness;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Keystave;
using Keystave.Commands;
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Saves;
using Keystave.Saves.Format;
using Keystave.Scenes;

namespace Brightloom.Bench;

/// <summary>What a late-game save costs: the frame while the game runs, and the player's patience at the start.</summary>
public static class SavesBench
{
    public static void Run(BenchTable table)
    {
        UserFolder folder = UserFolder.Temporary();
        IResolver game = Start(folder, out GameLoop loop);
        IExecutor executor = game.Resolve<IExecutor>();
        executor.Execute<LoadSaveCommand>().AndThen<InitializeNewSaveablesCommand>().AndThen<UnblockSavesCommand>();
        table.Value("save of 5,000 items and 50 services, on the main thread", MainThreadShare(game), "ms", 4);
        table.Timed("load of the same", () => executor.Execute<LoadSaveCommand>(), 60);
        loop.App.Close();
        table.Value("the first load of a process", double.Parse(AnotherProcess.Run("saves", folder.Path), CultureInfo.InvariantCulture), "ms", 60);
    }

    /// <summary>Milliseconds to load a folder's save in a process that has never loaded one.</summary>
    public static double FirstLoad(string folder)
    {
        IResolver game = Start(new UserFolder(folder), out _);

        // The launch of the game is busy with other things before it comes to the save.
        Task.Delay(300).GetAwaiter().GetResult();
        long start = Stopwatch.GetTimestamp();
        game.Resolve<IExecutor>().Execute<LoadSaveCommand>();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>The median time that a save keeps the game waiting. The next save begins when the disk has the one before.</summary>
    private static double MainThreadShare(IResolver game)
    {
        SaveWorkers workers = game.Resolve<SaveWorkers>();
        var disk = new WatchedDisk(workers.Local);
        workers.Local = disk;
        ISaveScheduler scheduler = game.Resolve<ISaveScheduler>();
        var times = new List<double>();
        for (int i = 0; i < 500; i++)
        {
            long start = Stopwatch.GetTimestamp();
            scheduler.ForceSave();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            disk.Writing.GetAwaiter().GetResult();
        }

        // The runtime takes its time to compile the first ones well.
        return BenchTable.Median(times.Skip(400));
    }

    private static IResolver Start(UserFolder folder, out GameLoop loop)
    {
        var game = new GameLoop(Platform.Headless() with { Folder = folder });
        var contexts = new SceneContexts(game.Scenes);
        game.Scenes.Register("App Environment", scene => scene.Add(new AppContextInstaller(
            game, new AppSettingsFactory(game.Platform.Resources.ReadText), [typeof(Startup).Assembly, typeof(SavesBench).Assembly])));
        game.Scenes.Load("App Environment");
        loop = game;
        return (IResolver)contexts.Newest!.Resolve(typeof(IResolver));
    }

    private sealed class WatchedDisk(ISaveIoWorker disk) : ISaveIoWorker
    {
        public Task<bool> Writing { get; private set; } = Task.FromResult(true);

        public Task<IReadOnlyList<SaveModel>> Read(Func<byte[], SaveModel> parse) => disk.Read(parse);

        public Task<bool> Write(string group, Lazy<byte[]> data) => Writing = disk.Write(group, data);
    }
}
