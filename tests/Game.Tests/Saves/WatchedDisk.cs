/*
 * Takes the place of a game's local save worker and records the states of the disk that a restart
 * could find. Reads go on to the worker it replaced, while Write stores the save and copies the
 * folder before it returns. The till file is not written here, so Play and PlayUntil look at it
 * while the game runs and make a copy when it differs.
 */
using Brightloom.Engine.Resources;
using Keystave.Saves;
using Keystave.Saves.Format;

namespace Brightloom.Vantra.Tests.Saves;

/// <summary>Writes at once, and keeps a copy of the folder each time that anything in it has changed.</summary>
internal sealed class WatchedDisk : ISaveIoWorker
{
    /// <summary>What was paid for and not confirmed.</summary>
    public const string Till = "till.json";

    private readonly TestGame game;
    private readonly UserFolder folder;
    private readonly ISaveIoWorker reader;
    private string till = "";

    public WatchedDisk(TestGame game, UserFolder folder)
    {
        this.game = game;
        this.folder = folder;
        SaveWorkers workers = game.Resolve<SaveWorkers>();
        reader = workers.Local;
        workers.Local = this;
        Keep();
    }

    public List<UserFolder> Moments { get; } = [];

    /// <summary>The same for copies from which the game starts in the same way.</summary>
    public static string ContentOf(UserFolder copy) =>
        string.Join('\n', copy.Find("*").Order().Select(file => Path.GetFileName(file) + Convert.ToBase64String(File.ReadAllBytes(file))));

    public void Play(double seconds)
    {
        double end = game.Loop.Clock.UnscaledNow + seconds;
        PlayUntil(() => game.Loop.Clock.UnscaledNow >= end);
    }

    /// <summary>
    /// Looks at the till before it asks holds, so a change made in the last step is copied before
    /// play stops.
    /// </summary>
    public void PlayUntil(Func<bool> holds) => game.PlayUntil(() =>
    {
        if (till != ReadTill())
        {
            Keep();
        }

        return holds();
    });

    public Task<IReadOnlyList<SaveModel>> Read(Func<byte[], SaveModel> parse) => reader.Read(parse);

    /// <summary>
    /// The group makes no difference: the data goes into the one save file.
    /// </summary>
    public Task<bool> Write(string group, Lazy<byte[]> data)
    {
        File.WriteAllBytes(SaveFile.In(folder), data.Value);
        Keep();
        return Task.FromResult(true);
    }

    /// <summary>
    /// Remembers the till that it copies, so that PlayUntil does not copy the same state again
    /// after a Write.
    /// </summary>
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
