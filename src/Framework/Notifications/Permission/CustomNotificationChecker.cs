/*
 * Keeps a saved flag that holds the permission prompt back: while Showed is true, AllowPrompt is
 * false, whatever the other conditions say. Setting it schedules a save.
 */
using Keystave.Saves;

namespace Brightloom.Framework.Notifications.Permission;

public interface ICustomNotificationChecker
{
    /// <summary>The save says that the player is not to be asked any more.</summary>
    bool Showed { get; set; }
}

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

    /// <summary>
    /// Goes past the setter, since a value that was just loaded needs no new save.
    /// </summary>
    protected override void Deserialize(CustomNotificationCheckerSave save, DateTime lastSaveTime) => showed = save.Showed;
}

public sealed class CustomNotificationCheckerSave : SaveComponent
{
    public override string Name => "CustomNotificationCheckerInfo";

    public bool Showed { get; set; }
}
