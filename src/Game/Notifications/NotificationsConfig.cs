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

public sealed class NotificationsConfig : ConfigFile, INotificationsConfig
{
    public List<NotificationSettingsItem> Items { get; set; } = [];

    public TimeSpan ReturnNotificationDelay { get; set; }

    public int DaysToRemindAboutRefresh { get; set; }

    public NotificationSettingsItem? GetSettings(string notifyId)
    {
        NotificationSettingsItem? settings = Items.Find(item => item.Id == notifyId);
        if (settings is null)
        {
            Log.Warning($"Not found notifications config : {notifyId}");
        }

        return settings;
    }
}

/// <summary>How one kind of message looks. The texts are keys of the localization.</summary>
public sealed class NotificationSettingsItem
{
    public string Id { get; set; } = "";

    public string Title { get; set; } = "";

    /// <summary>The first one is shown.</summary>
    public string[] Messages { get; set; } = [];

    public string Icon { get; set; } = "";
}
