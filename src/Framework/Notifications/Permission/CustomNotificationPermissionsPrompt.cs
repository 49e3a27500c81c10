namespace Brightloom.Framework.Notifications.Permission;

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
