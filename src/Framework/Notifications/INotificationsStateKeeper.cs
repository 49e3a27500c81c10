namespace Brightloom.Framework.Notifications;

/// <summary>What the save remembers about messages.</summary>
public interface INotificationsStateKeeper
{
    /// <summary>The player was asked for the permission once, whatever the answer was.</summary>
    bool IsAuthorizationRequested { get; set; }
}
