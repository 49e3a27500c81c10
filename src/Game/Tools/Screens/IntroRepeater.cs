/*
 * Opens the intro video window on start and, whenever it closes, opens a new one for as long as
 * the component still exists.
 */
using Brightloom.Vantra.Flow.Intro;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>Plays the intro again and again.</summary>
internal sealed class IntroRepeater : Component
{
    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    protected override void OnStart() => Play();

    private void Play() => Windows.Open(new IntroVideoWindow.Options()).Closed += () =>
    {
        if (Exists)
        {
            Play();
        }
    };
}
