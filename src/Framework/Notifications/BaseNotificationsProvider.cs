using Keystave.Commands;
using Keystave.Injection;
using Keystave.Modules;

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

/// <summary>One message as its provider wants it.</summary>
public sealed record NotificationData
{
    /// <summary>What kind of message it is.</summary>
    public string Data { get; init; } = "";

    public string Title { get; init; } = "";

    public string Body { get; init; } = "";

    /// <summary>By the device's clock, in UTC. What falls into the night comes in the morning.</summary>
    public DateTime DeliveryTime { get; init; }

    /// <summary>A picture by its path below "resources/Art".</summary>
    public string LargeIcon { get; init; } = "";
}

/// <summary>Registers the messages of every feature.</summary>
public sealed class SetupNotificationsCommand : ExecutableCommand
{
    [Inject]
    private ILocalNotifications Notifications { get; set; } = null!;

    [Inject]
    private IAttributedInstancesFactory<InstallAttribute, BaseNotificationsProvider> Providers { get; set; } = null!;

    protected override void ExecuteInternal()
    {
        foreach (BaseNotificationsProvider provider in Providers.GetInstances())
        {
            Notifications.RegisterProvider(provider);
        }
    }
}
