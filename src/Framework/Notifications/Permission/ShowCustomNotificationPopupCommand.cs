using Brightloom.Engine;
using Keystave.Commands;

namespace Brightloom.Framework.Notifications.Permission;

/// <summary>Waits for the player's answer when the question for the permission is due.</summary>
public sealed class ShowCustomNotificationPopupCommand(ICustomNotificationPermissionsPrompt prompt) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        if (prompt.AllowPrompt)
        {
            CompleteAfter(Ask());
        }
    }

    private async Task Ask()
    {
        try
        {
            await prompt.Prompt();
        }
        catch (Exception exception)
        {
            // The game can be played without messages.
            Log.Exception(exception, "Asking for the permission to send messages");
        }
    }
}
