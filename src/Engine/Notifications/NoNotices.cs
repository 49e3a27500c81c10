/*
 * Accepts every INotices call and keeps nothing, so callers run unchanged without notices.
 */
namespace Brightloom.Engine.Notifications;

/// <summary>Where nobody would see them.</summary>
public sealed class NoNotices : INotices
{
    public bool IsClicked => false;

    public void Plan(IReadOnlyList<Notice> notices)
    {
    }

    public void Clear()
    {
    }

    /// <summary>
    /// Agrees with IsClicked, which is always false.
    /// </summary>
    public Notice? TakeClicked() => null;
}
