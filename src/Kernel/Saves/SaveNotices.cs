using Keystave.Injection;

namespace Keystave.Saves;

/// <summary>What the player should know about their save.</summary>
/// <param name="TextKey">Their language's title and text stand under this key with ".header" and ".body".</param>
/// <param name="EndsTheGame">The game can't go on; all it can offer is to quit.</param>
public sealed record SaveNotice(string TextKey, bool EndsTheGame = false)
{
    /// <summary>The last state was damaged, the one before it counts.</summary>
    public static SaveNotice BackupUsed { get; } = new("info.saveBackup");

    /// <summary>Nothing could be read; the files are kept and a new game begins.</summary>
    public static SaveNotice BegunAnew { get; } = new("info.saveAnew");

    /// <summary>The disk refuses the save; it is tried again and again.</summary>
    public static SaveNotice CannotSave { get; } = new("info.saveFailing");

    /// <summary>The save may be good, but it can't be brought into this game. It stays as it is.</summary>
    public static SaveNotice CannotLoad { get; } = new("info.saveUnloadable", EndsTheGame: true);
}

/// <summary>Shows the player what happened to their save. All bound ones are told.</summary>
public interface ISaveNoticeListener
{
    void OnNotice(SaveNotice notice);
}

/// <summary>Passes notices on to whoever can show them. Saving and loading go on even if that fails.</summary>
internal sealed class SaveNotices
{
    [Inject]
    private IReadOnlyList<ISaveNoticeListener> Listeners { get; set; } = [];

    public void Tell(SaveNotice notice)
    {
        foreach (ISaveNoticeListener listener in Listeners)
        {
            Safely.Run(() => listener.OnNotice(notice), $"Telling the player {notice.TextKey}");
        }
    }
}
