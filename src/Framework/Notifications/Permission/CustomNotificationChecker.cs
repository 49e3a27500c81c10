using Keystave.Saves;

namespace Brightloom.Framework.Notifications.Permission;

/// <inheritdoc cref="ICustomNotificationChecker"/>
[Saveable(typeof(ICustomNotificationChecker))]
public sealed class CustomNotificationChecker : Saveable<CustomNotificationCheckerSave>, ICustomNotificationChecker
{
    private bool showed;

    public bool Showed
    {
        get => showed;
        set
        {
            showed = value;
            ScheduleSave();
        }
    }

    protected override CustomNotificationCheckerSave Serialize() => new() { Showed = showed };

    protected override void Deserialize(CustomNotificationCheckerSave save, DateTime lastSaveTime) => showed = save.Showed;
}
