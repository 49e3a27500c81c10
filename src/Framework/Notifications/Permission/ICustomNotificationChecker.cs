namespace Brightloom.Framework.Notifications.Permission;

public interface ICustomNotificationChecker
{
    /// <summary>The save says that the player is not to be asked any more.</summary>
    bool Showed { get; set; }
}
