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

/// <summary>A question to the player. All texts are keys of the localization.</summary>
public sealed record ConfirmationWindowArgs
{
    public string TitleKey { get; init; } = "";

    public string BodyKey { get; init; } = "";

    /// <summary>What the body's text is filled with.</summary>
    public IReadOnlyList<object> BodyArguments { get; init; } = [];

    public bool AllowNo { get; init; }

    public string YesKey { get; init; } = "button.ok";

    public string NoKey { get; init; } = "button.ok";

    /// <summary>A tap beside the window, or the back key, cancels.</summary>
    public bool CancelOnBackgroundClick { get; init; }

    /// <summary>Yes leaves all as it is, so the back key gives this answer; it always does where there is no other.</summary>
    public bool BackMeansYes { get; init; }

    /// <summary>The window stays after an answer; then <see cref="OnOk"/> and <see cref="OnCancel"/> may run again and again.</summary>
    public bool DoNotCloseAfterSelect { get; init; }

    /// <summary>It stays when its scene ends, such as the loading picture, until the player has answered.</summary>
    public bool OutlivesScene { get; init; }

    /// <summary>At every press of Yes.</summary>
    public Action? OnOk { get; init; }

    /// <summary>Every time the player cancels.</summary>
    public Action? OnCancel { get; init; }

    /// <summary>No comes first.</summary>
    public bool ReorderButtons { get; init; }
}

public enum UserResponseType
{
    Yes,
    Cancel,
}

/// <summary>Shows the player a short text that goes by itself: "No attempts left".</summary>
public interface IQuickPopUp
{
    /// <param name="text">In the player's language.</param>
    void Notify(string text);
}

/// <summary>Keeps the player from everything while something outside of the game takes its time, such as a purchase.</summary>
public interface ISpinner
{
    /// <summary>Over when it is in full view.</summary>
    Task Show();

    /// <summary>However often it was shown.</summary>
    void Hide();
}
