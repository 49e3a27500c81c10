/*
 * Plans one message, counted from the last return to the game, which is held in memory and begins
 * at construction.
 */
using Brightloom.Framework.Focus;

namespace Brightloom.Vantra.Notifications;

/// <summary>Misses the player a while after they last came to the game.</summary>
[Install]
public sealed class LoginNotificationsProvider : GameNotificationsProvider
{
    private DateTime lastReturn;

    public LoginNotificationsProvider(INotificationsConfig config, TimeProvider device, IApplicationFocusEventsEmitter focus)
        : base("1d_return", config, device)
    {
        lastReturn = Now;
        // Only resuming moves the time; a pause keeps it. Two hours after a return, a delay of 24
        // hours has 22 left.
        focus.ApplicationPaused += isPaused => lastReturn = isPaused ? lastReturn : Now;
    }

    protected override IEnumerable<TimeSpan> Delays() => [lastReturn + Config.ReturnNotificationDelay - Now];
}
