using Keystave.Commands;

namespace Brightloom.Framework.Notifications.Permission;

/// <summary>Waits for the player's answer when the question for the permission is due.</summary>
public sealed class ShowCustomNotificationPopupCommand(ICustomNotificationPermissionsPrompt prompt) : ExecutableCommand
{
    protected override void ExecuteInternal() => CompleteAfter(prompt.Prompt(), isOptional: true);
}
