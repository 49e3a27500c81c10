namespace Brightloom.Vantra.Notifications;

/// <summary>How one kind of message looks. The texts are keys of the localization.</summary>
public sealed class NotificationSettingsItem
{
    public string Id { get; set; } = "";

    public string Title { get; set; } = "";

    /// <summary>The first one is shown.</summary>
    public string[] Messages { get; set; } = [];

    public string Icon { get; set; } = "";
}
