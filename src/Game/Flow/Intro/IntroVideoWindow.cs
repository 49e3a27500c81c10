using Brightloom.Engine.Tasks;
using Brightloom.Framework;

namespace Brightloom.Vantra.Flow.Intro;

/// <summary>Shows how it all began.</summary>
internal sealed class IntroVideoWindow(IIntroEventEmitter events, IApplicationFocusEventsEmitter focus, Waits waits)
    : StoryWindow<IntroVideoWindow.Options>(IntroStory.Tell(), focus, waits)
{
    protected override void Initialize()
    {
        base.Initialize();
        WindowOptions.VideoPrepared?.Invoke();
    }

    protected override void BeforeClosing()
    {
        base.BeforeClosing();
        events.RiseIntroVideoViewed(SkippedAt ?? -1);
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
