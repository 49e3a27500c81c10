/*
 * Asks the player for a rating and hands the choice to whoever awaits Answer. The rate button
 * answers true and then closes; the decline button just closes, and BeforeClosing supplies the
 * false. Since the first answer stands, both ways out can share the same closing step.
 */
namespace Brightloom.Vantra.RateUs;

/// <summary>Asks for a rating.</summary>
public sealed class FeedbackWindow : Window
{
    private readonly TaskCompletionSource<bool> answer = new();

    /// <summary>True when the player wants to rate the game; closing the window in any other way is a no.</summary>
    public Task<bool> Answer => answer.Task;

    protected override Element Build() => new WindowPanel(Localize.Key("rateUs.header"))
    {
        Content =
        [
            new Row(18) { Content = [new Icon("Ui/star@2", 150), new Icon("Ui/star@2", 200), new Icon("Ui/star@2", 150)] },
            new Label(Localize.Key("rateUs.body"), TextRoles.Name) { Width = Length.Fill, Wraps = true },
            new Row(20)
            {
                Width = Length.Fill,
                Content =
                [
                    new ActionButton(Localize.Key("rateUs.decline"), Close) { Width = Length.Fill, Logic = [new BackButton()] },
                    new ActionButton(Localize.Key("rateUs.rate"), Rate) { Width = Length.Fill, Tone = ButtonTone.Call },
                ],
            },
        ],
    };

    /// <summary>
    /// Completes Answer for each way of closing without a choice, so the awaiting caller isn't left
    /// hanging. After Rate it changes nothing.
    /// </summary>
    protected override void BeforeClosing() => answer.TrySetResult(false);

    private void Rate()
    {
        answer.TrySetResult(true);
        Close();
    }
}
