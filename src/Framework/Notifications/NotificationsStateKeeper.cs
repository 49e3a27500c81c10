/*
 * Keeps in the save whether the player was asked for the permission. LocalNotifications sets the
 * flag on a request, and CustomNotificationPermissionsPrompt reads it so as not to ask again.
 */
using Keystave.Saves;

namespace Brightloom.Framework.Notifications;

/// <summary>What the save remembers about messages.</summary>
public interface INotificationsStateKeeper
{
    /// <summary>The player was asked for the permission once, whatever the answer was.</summary>
    bool IsAuthorizationRequested { get; set; }
}

/// <inheritdoc cref="INotificationsStateKeeper"/>
[Saveable(typeof(INotificationsStateKeeper))]
public sealed class NotificationsStateKeeper : Saveable<NotificationsStateSaveData>, INotificationsStateKeeper
{
    private bool isAuthorizationRequested;

    public bool IsAuthorizationRequested
    {
        get => isAuthorizationRequested;
        set
        {
            isAuthorizationRequested = value;
            // Without this a changed flag would wait for some other reason to save.
            ScheduleSave();
        }
    }

    protected override NotificationsStateSaveData Serialize() => new() { IsAuthorizationRequested = isAuthorizationRequested };

    /// <summary>
    /// Sets the field and not the property, so that loading does not schedule a save.
    /// </summary>
    protected override void Deserialize(NotificationsStateSaveData save, DateTime lastSaveTime) =>
        isAuthorizationRequested = save.IsAuthorizationRequested;
}

public sealed class NotificationsStateSaveData : SaveComponent
{
    public override string Name => "LocalNotifications";

    public bool IsAuthorizationRequested { get; set; }
}
