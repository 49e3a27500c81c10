namespace Brightloom.Framework.UI;

/// <summary>Asks the player a question and waits for the answer; a question that is closed unanswered counts as cancelled.</summary>
public interface IUserConfirmationHandler
{
    Task<UserResponseType> Ask(ConfirmationWindowArgs args);
}
