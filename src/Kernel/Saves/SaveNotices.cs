using Brightloom.Engine.Frame;
using Keystave.Injection;

namespace Keystave.Saves;

/// <summary>Passes notices on to whoever can show them. Saving and loading go on even if that fails.</summary>
internal sealed class SaveNotices
{
    [Inject]
    private IReadOnlyList<ISaveNoticeListener> Listeners { get; set; } = [];

    public void Tell(SaveNotice notice)
    {
        foreach (ISaveNoticeListener listener in Listeners)
        {
            Handlers.Raise(listener.OnNotice, notice, $"Telling the player {notice.TextKey}");
        }
    }
}
