namespace Brightloom.Framework.UI;

/// <summary>Asks the player a question and waits for the answer; a question that is closed unanswered counts as cancelled.</summary>
public interface IUserConfirmationHandler
{
    Task<UserResponseType> Ask(ConfirmationWindowArgs args);

    /// <summary>Tells the player something that they have to confirm.</summary>
    Task<UserResponseType> AskOk(string title, string question) => Ask(new ConfirmationWindowArgs { TitleKey = title, BodyKey = question });

    Task<UserResponseType> AskYesNoCancel(
        string title, string question, string yesKey, string noKey, bool cancelOnBackgroundClick = false, bool reorderButtons = false) =>
        Ask(new ConfirmationWindowArgs
        {
            TitleKey = title,
            BodyKey = question,
            AllowNo = true,
            YesKey = yesKey,
            NoKey = noKey,
            CancelOnBackgroundClick = cancelOnBackgroundClick,
            ReorderButtons = reorderButtons,
        });
}
