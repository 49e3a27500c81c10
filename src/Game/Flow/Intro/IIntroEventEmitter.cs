namespace Brightloom.Vantra.Flow.Intro;

/// <summary>Tells how much of the intro the player has seen.</summary>
public interface IIntroEventEmitter
{
    /// <summary>The second at which they skipped it; -1 if they didn't.</summary>
    event Action<float>? IntroVideoViewed;

    void RiseIntroVideoViewed(float seconds);
}
