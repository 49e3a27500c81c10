namespace Brightloom.Engine.Notifications;

/// <summary>The messages that call the player back while the game is in the background.</summary>
public interface INotices
{
    /// <summary>The player clicked one and expects the game.</summary>
    bool IsClicked { get; }

    /// <summary>Shows each in its time, although the game itself may stand still. It replaces what was planned before.</summary>
    void Plan(IReadOnlyList<Notice> notices);

    /// <summary>Takes back what is planned and what is still to be seen.</summary>
    void Clear();

    /// <summary>The one that was clicked, given once.</summary>
    Notice? TakeClicked();
}
