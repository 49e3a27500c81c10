namespace Brightloom.Framework.Notifications.Permission;

/// <summary>Asks the player once whether the game may call them back, on systems that want to be asked.</summary>
public interface ICustomNotificationPermissionsPrompt
{
    /// <summary>The question is due.</summary>
    bool AllowPrompt { get; }

    /// <summary>Over when the player has answered, or at once when nothing is due.</summary>
    Task Prompt();
}
