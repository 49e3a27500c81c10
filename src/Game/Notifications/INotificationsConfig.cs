using Keystave.Configuration;

namespace Brightloom.Vantra.Notifications;

[Config("notifications", typeof(NotificationsConfig))]
public interface INotificationsConfig
{
    /// <summary>How long after the player's last return a message asks where they are.</summary>
    TimeSpan ReturnNotificationDelay { get; }

    /// <summary>For how many days the new day is announced.</summary>
    int DaysToRemindAboutRefresh { get; }

    /// <summary>Null, with a warning in the log, when the file doesn't know the kind.</summary>
    NotificationSettingsItem? GetSettings(string notifyId);
}
