using System.Globalization;
using Brightloom.Engine.Resources;

namespace Brightloom.Framework.Analytics.Trackers;

/// <summary>
/// The text file "events.log" in the player's folder. When it has grown large it becomes "events.old.log" and a new one
/// begins, so the two never take more than twice <see cref="LargestSize"/>.
/// </summary>
public sealed class EventLog(UserFolder folder, TimeProvider time) : IDisposable
{
    public const int LargestSize = 512 * 1024;

    private StreamWriter? writer;
    private bool isBroken;

    public void Write(string line)
    {
        if (isBroken)
        {
            return;
        }

        try
        {
            writer ??= Open();
            writer.WriteLine($"{Now("HH:mm:ss")}  {line.ReplaceLineEndings(" ")}");
            if (writer.BaseStream.Position > LargestSize)
            {
                Dispose();
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // A full disk, or another running game has it: nobody needs to hear that again with every event.
            isBroken = true;
            Log.Warning($"The event log can't be written: {exception.Message}");
        }
    }

    public void Dispose()
    {
        writer?.Dispose();
        writer = null;
    }

    private StreamWriter Open()
    {
        string path = folder.PathOf("events.log");
        if (File.Exists(path) && new FileInfo(path).Length > LargestSize)
        {
            File.Move(path, folder.PathOf("events.old.log"), overwrite: true);
        }

        var file = new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.Read);
        var opened = new StreamWriter(file) { AutoFlush = true };
        opened.WriteLine($"{(file.Position > 0 ? Environment.NewLine : "")}--- {Now("dddd, d MMMM yyyy")} ---");
        return opened;
    }

    private string Now(string format) => time.GetLocalNow().ToString(format, CultureInfo.InvariantCulture);
}
