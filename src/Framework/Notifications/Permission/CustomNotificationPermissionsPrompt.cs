using Keystave.Commands;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Notifications.Permission;

/// <summary>Asks the player once whether the game may call them back, on systems that want to be asked.</summary>
public interface ICustomNotificationPermissionsPrompt
{
    /// <summary>The question is due.</summary>
    bool AllowPrompt { get; }

    /// <summary>Over when the player has answered, or at once when nothing is due.</summary>
    Task Prompt();
}

/// <inheritdoc cref="ICustomNotificationPermissionsPrompt"/>
internal sealed class CustomNotificationPermissionsPrompt(
    ILocalNotificationAuthorizer authorizer, INotificationsStateKeeper state, ICustomNotificationChecker checker)
    : ICustomNotificationPermissionsPrompt
{
    public bool AllowPrompt =>
        authorizer.ShouldAskPermission && !authorizer.IsAuthorizationGranted && !state.IsAuthorizationRequested && !checker.Showed;

    public async Task Prompt()
    {
        if (AllowPrompt)
        {
            await authorizer.AuthorizationRequest();
        }
    }
}

/// <summary>Waits for the player's answer when the question for the permission is due.</summary>
public sealed class ShowCustomNotificationPopupCommand(ICustomNotificationPermissionsPrompt prompt) : ExecutableCommand
{
    protected override void ExecuteInternal() => CompleteAfter(prompt.Prompt(), isOptional: true);
}

[Install]
internal sealed class CustomNotificationPopupInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<ICustomNotificationPermissionsPrompt>().ImplementedBy<CustomNotificationPermissionsPrompt>().AsSingleton();
}
