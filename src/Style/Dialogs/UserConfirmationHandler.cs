/*
 * Asks the player by opening a ConfirmationWindow with the given args, and returns that window's
 * Response task for the caller to await.
 */
using Brightloom.Framework.UI;

namespace Brightloom.Vantra.Dialogs;

/// <inheritdoc cref="IUserConfirmationHandler"/>
internal sealed class UserConfirmationHandler(IWindowBuilder windows) : IUserConfirmationHandler
{
    public Task<UserResponseType> Ask(ConfirmationWindowArgs args) => windows.Open(new ConfirmationWindow.Options(args)).Response;
}
