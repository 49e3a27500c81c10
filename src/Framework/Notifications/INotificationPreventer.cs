namespace Brightloom.Framework.Notifications;

/// <summary>Bind an implementation to keep all messages back for a while.</summary>
public interface INotificationPreventer
{
    bool Forbid { get; }
}
