/*
 * Hands a reported viewing time straight to the current subscribers and keeps none of it.
 */
namespace Brightloom.Vantra.Flow.Intro;

/// <inheritdoc cref="IIntroEventEmitter"/>
internal sealed class IntroEventEmitter : IIntroEventEmitter
{
    public event Action<float>? IntroVideoViewed;

    public void RiseIntroVideoViewed(float seconds) => IntroVideoViewed.Raise(seconds);
}
