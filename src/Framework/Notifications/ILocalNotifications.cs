namespace Brightloom.Framework.Notifications;

/// <summary>What the system shows while the game is in the background, to call the player back.</summary>
public interface ILocalNotifications
{
    void RegisterProvider(BaseNotificationsProvider provider);
}
