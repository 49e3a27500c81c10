namespace Brightloom.Vantra.Meta.Redirects;

/// <summary>Says how much is missing and offers the way to more.</summary>
/// <param name="picture">Of the currency.</param>
/// <param name="textKey">Its texts: the heading, the message with the amount, and the button.</param>
internal abstract class NotEnoughCurrencyWindow(string picture, string textKey) : Window<MissingAmount>
{
    private readonly TaskCompletionSource<bool> answer = new();

    /// <summary>True when the player went there; closing the window in any other way is a no.</summary>
    public Task<bool> Answer => answer.Task;

    protected override Element Build() => new WindowPanel(Localize.Key(textKey + ".header"), Close)
    {
        Content =
        [
            new Icon(picture, 200),
            new Label(Localize.Key(textKey + ".body", WindowOptions.Amount), TextRoles.Name) { Width = Length.Fill, Wraps = true },
            new ActionButton(Localize.Key(textKey + ".go"), Go) { Width = Length.Fill, Tone = ButtonTone.Call },
        ],
    };

    /// <summary>Shows the player where there is more.</summary>
    protected abstract void LeadToMore();

    protected override void BeforeClosing() => answer.TrySetResult(false);

    private void Go()
    {
        // First, as the way may close all windows, and closing this one is a no.
        answer.TrySetResult(true);
        LeadToMore();
        Close();
    }
}
