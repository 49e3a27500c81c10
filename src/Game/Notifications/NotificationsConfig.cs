using Keystave.Configuration;

namespace Brightloom.Vantra.Notifications;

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
