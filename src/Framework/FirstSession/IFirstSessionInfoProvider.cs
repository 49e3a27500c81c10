namespace Brightloom.Framework.FirstSession;

/// <summary>Knows when the player first started the game. Days are counted from that moment, not from midnight.</summary>
public interface IFirstSessionInfoProvider
{
    /// <summary>In UTC.</summary>
    DateTime GetFirstSessionTime();

    int GetDaysSinceInstall();

    /// <summary>With a few seconds to spare, so that the day has certainly begun.</summary>
    TimeSpan GetTimeTillNextDaySinceInstall();
}
