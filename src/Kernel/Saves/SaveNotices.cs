using Brightloom.Engine;
using Keystave.Injection;

namespace Keystave.Saves;

/// <summary>Passes notices on to whoever can show them.</summary>
internal sealed class SaveNotices
{
    [Inject]
    private IReadOnlyList<ISaveNoticeListener> Listeners { get; set; } = [];

    public void Tell(SaveNotice notice)
    {
        Log.Warning(notice.Text);
        foreach (ISaveNoticeListener listener in Listeners)
        {
            listener.OnNotice(notice);
        }
    }
}
