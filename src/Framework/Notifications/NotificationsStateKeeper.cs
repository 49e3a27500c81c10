using Keystave.Saves;

namespace Brightloom.Framework.Notifications;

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
            ScheduleSave();
        }
    }

    protected override NotificationsStateSaveData Serialize() => new() { IsAuthorizationRequested = isAuthorizationRequested };

    protected override void Deserialize(NotificationsStateSaveData save, DateTime lastSaveTime) =>
        isAuthorizationRequested = save.IsAuthorizationRequested;
}
