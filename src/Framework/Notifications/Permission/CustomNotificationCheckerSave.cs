/*
 * Carries the Showed flag of CustomNotificationChecker into the save and back.
 */
using Keystave.Saves;

namespace Brightloom.Framework.Notifications.Permission;

public sealed class CustomNotificationCheckerSave : SaveComponent
{
    public override string Name => "CustomNotificationCheckerInfo";

    public bool Showed { get; set; }
}
