using Brightloom.Engine.Motion;
using Brightloom.Engine.Sound;

namespace Brightloom.Vantra.Tools.Screens.Motion;

/// <summary>Lets a picture burst again and again, and at a tap with its sound.</summary>
/// <param name="turn">Samples take turns, so that the screen is never without one: this one's place among them.</param>
internal sealed class BurstSample(Image picture, BurstStyle style, string sound, int turn, Particles particles, ISoundDevice speaker) : Component
{
    private const float Round = 2;

    protected override void OnStart()
    {
        ((Element)Object).Touch.Clicked += _ =>
        {
            speaker.Play(sound);
            Burst();
        };
        new FrameClip(4, 0.12f).Play(picture, frame => picture.FrameIndex = frame);
        Wait(turn * Round / 4);
    }

    private void Wait(float seconds) => Object.Tween(_ => { }).For(seconds).Then(() =>
    {
        Burst();
        Wait(Round);
    });

    private void Burst()
    {
        picture.ScaleTo(1.25f).For(0.35f).Ease(Curve.Punch(4, 0.6f));
        particles.Burst(style, picture.BoundsOnCanvas().Center);
    }
}
