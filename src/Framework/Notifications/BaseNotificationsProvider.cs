namespace Brightloom.Framework.Notifications;

/// <summary>Gives the messages of one feature. Mark the class with <see cref="Keystave.Modules.InstallAttribute"/>, nothing else is needed.</summary>
public abstract class BaseNotificationsProvider
{
    /// <summary>Providers with a lower one are asked first.</summary>
    public virtual int Priority => 1;

    /// <summary>Called whenever the game goes to the background.</summary>
    /// <param name="collectedData">What the providers before this one gave.</param>
    public abstract IEnumerable<NotificationData> GetNotificationsData(IReadOnlyList<NotificationData> collectedData);

    /// <summary>The player came back through a message, perhaps one of another provider.</summary>
    public virtual void OnNotificationTapped(NotificationData notification)
    {
    }
}
