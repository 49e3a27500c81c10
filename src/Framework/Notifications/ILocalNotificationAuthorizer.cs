namespace Brightloom.Framework.Notifications;

/// <summary>The player's permission to show messages. Desktops want none: there it is always granted.</summary>
public interface ILocalNotificationAuthorizer
{
    bool IsAuthorizationGranted { get; }

    /// <summary>The system wants to be asked and wasn't yet.</summary>
    bool ShouldAskPermission { get; }

    Task<bool> AuthorizationRequest();
}
