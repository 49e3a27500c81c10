namespace Brightloom.Framework.Notifications;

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
