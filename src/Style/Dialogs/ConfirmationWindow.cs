/*
 * Shows a question as a window and delivers the answer as a task. UserConfirmationHandler opens
 * the window with the question in its options and returns Response, which the buttons, a
 * background click or the closing of the window complete. Whichever comes first settles the task;
 * later attempts change nothing.
 */
using Brightloom.Framework.Localization;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Style.Dialogs;

/// <summary>A question with one or two answers. Ask through <see cref="IUserConfirmationHandler"/>.</summary>
internal sealed class ConfirmationWindow : Window<ConfirmationWindow.Options>
{
    private readonly TaskCompletionSource<UserResponseType> response = new();

    /// <summary>The first answer counts; a window that goes without one was cancelled.</summary>
    public Task<UserResponseType> Response => response.Task;

    protected override bool HideUnderlyingWindows => true;

    protected override UiRootType RootType => Question.OutlivesScene ? UiRootType.Global : UiRootType.Local;

    private ConfirmationWindowArgs Question => WindowOptions.Question;

    protected override Element Build()
    {
        var yes = new ActionButton(Localize.Key(Question.YesKey), ProcessYes)
        {
            Tone = ButtonTone.Call,
            Width = Length.Share(1.3f),
            Logic = Question.BackMeansYes || !Question.AllowNo ? [new BackButton()] : [],
        };
        var no = new ActionButton(Localize.Key(Question.NoKey), ProcessCancel) { Width = Length.Fill, Active = Question.AllowNo };
        return new Element
        {
            Content =
            [
                new Image("Characters/hero@2", 250) { Anchor = At.Top, Offset = new Vector2(0, -186) },
                new WindowPanel(Localize.Key(Question.TitleKey), spacing: 56)
                {
                    Content =
                    [
                        new Label(Localize.Key(Question.BodyKey, [.. Question.BodyArguments]), TextRoles.Name) { Width = Length.Fill, Wraps = true, LineSpacing = 1.1f },
                        new Row(20) { Width = Length.Fill, Content = Question.ReorderButtons ? [no, yes] : [yes, no] },
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// After an answer this has no effect, because the task is already completed. Closing without
    /// one yields Cancel but doesn't invoke OnCancel.
    /// </summary>
    protected override void BeforeClosing() => response.TrySetResult(UserResponseType.Cancel);

    protected override void OnBackgroundClick()
    {
        if (Question.CancelOnBackgroundClick)
        {
            ProcessCancel();
        }
    }

    private void ProcessYes()
    {
        // Set before closing, or BeforeClosing would turn the yes into a Cancel. Code awaiting the
        // response may run within this call, thus before OnOk.
        response.TrySetResult(UserResponseType.Yes);
        Question.OnOk?.Invoke();
        CloseAfterAnswer();
    }

    private void ProcessCancel()
    {
        response.TrySetResult(UserResponseType.Cancel);
        Question.OnCancel?.Invoke();
        CloseAfterAnswer();
    }

    private void CloseAfterAnswer()
    {
        // A window that stays open can be clicked again: the callbacks then run once more, while
        // Response keeps the first answer.
        if (!Question.DoNotCloseAfterSelect)
        {
            Close();
        }
    }

    public sealed record Options(ConfirmationWindowArgs Question) : IWindowOptions<ConfirmationWindow>;
}

/// <inheritdoc cref="IUserConfirmationHandler"/>
internal sealed class UserConfirmationHandler(IWindowBuilder windows) : IUserConfirmationHandler
{
    public Task<UserResponseType> Ask(ConfirmationWindowArgs args) => windows.Open(new ConfirmationWindow.Options(args)).Response;
}
