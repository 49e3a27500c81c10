using Brightloom.Engine.Tasks;
using Brightloom.Framework;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Flow.Intro;

/// <summary>Shows how it all began and closes after it. It stands still while the player looks at something else.</summary>
internal sealed class IntroVideoWindow(IIntroEventEmitter events, IApplicationFocusChecker focus, Waits waits) : Window<IntroVideoWindow.Options>, IUpdated
{
    private const float SecondsBeforeSkip = 3;
    private readonly StoryFilm film = new(IntroStory.Tell());
    private ActionButton skip = null!;
    private bool skipped;

    protected override WindowBackground Background => WindowBackground.Clear;

    public void Update(FrameClock clock) => film.IsPaused = !IsShown || !focus.IsFocused;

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
        OfferToSkip().Forget();
        WindowOptions.VideoPrepared?.Invoke();
    }

    protected override void BeforeClosing() => events.RiseIntroVideoViewed(skipped ? film.Seconds : -1);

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

    /// <param name="VideoPrepared">The first picture is there; whatever covers the screen may go.</param>
    public sealed record Options(Action? VideoPrepared = null) : IWindowOptions<IntroVideoWindow>;
}

/// <summary>Tells how much of the intro the player has seen.</summary>
public interface IIntroEventEmitter
{
    /// <summary>The second at which they skipped it; -1 if they didn't.</summary>
    event Action<float>? IntroVideoViewed;

    void RiseIntroVideoViewed(float seconds);
}

/// <inheritdoc cref="IIntroEventEmitter"/>
internal sealed class IntroEventEmitter : IIntroEventEmitter
{
    public event Action<float>? IntroVideoViewed;

    public void RiseIntroVideoViewed(float seconds) => IntroVideoViewed.Raise(seconds);
}
