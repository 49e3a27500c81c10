using Brightloom.Engine.Tasks;
using Brightloom.Framework;
using Brightloom.Vantra.Audio;

namespace Brightloom.Vantra.Flow.Intro;

/// <summary>Base of the windows that tell a story and close after it. It stands still while the player looks at another program.</summary>
internal abstract class StoryWindow<TOptions>(StoryShot[] story, IApplicationFocusEventsEmitter focus, Waits waits) : Window<TOptions>
{
    private const float SecondsBeforeSkip = 3;
    private readonly StoryFilm film = new(story);
    private ActionButton skip = null!;
    private bool skipped;

    protected override WindowBackground Background => WindowBackground.Clear;

    /// <summary>The second at which the player had enough; null if they saw it to the end.</summary>
    protected float? SkippedAt => skipped ? film.Seconds : null;

    protected override Element Build()
    {
        skip = new ActionButton(Localize.Key("intro.skip"), TrySkip)
        {
            Active = false,
            BreaksOff = true,
            Height = 112,
            Anchor = At.TopRight,
            Margin = 28,
            Logic = [new BackButton()],
        };
        return new Element
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Logic = [new PlaySoundOnStart("lobby_music"), new StopOnWindowClosing("lobby_music")],
            Content = [new Backdrop(), film, skip],
        };
    }

    protected override void Initialize()
    {
        film.Ended += Close;
        focus.ApplicationFocused += OnApplicationFocused;
        OfferToSkip().Forget();
    }

    protected override void BeforeClosing() => focus.ApplicationFocused -= OnApplicationFocused;

    private void OnApplicationFocused(bool focused) => film.IsPaused = !focused;

    private async Task OfferToSkip()
    {
        await waits.UnscaledSeconds(SecondsBeforeSkip, Object.Lifetime);
        skip.Active = true;
        _ = skip.PopIn();
    }

    private void TrySkip()
    {
        skipped = true;
        Close();
    }
}
