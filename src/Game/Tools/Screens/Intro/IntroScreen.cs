/*
 * Plays the intro video in a loop on a developer screen. The scene gets the texts, the window
 * style and a component that opens the video window, and each time that window closes the
 * component opens the next one.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Flow.Intro;
using Brightloom.Vantra.Look;
using Keystave.Injection;

namespace Brightloom.Vantra.Tools.Screens.Intro;

/// <summary>The intro, again and again.</summary>
internal static class IntroScreen
{
    public static void Build(Scene scene, GameLoop loop)
    {
        scene.Add(new ScreenTexts());
        scene.Add(Style.Windows(loop.Ui));
        scene.Add(new Repeater());
    }

    private sealed class Repeater : Component
    {
        [Inject]
        private IWindowBuilder Windows { get; set; } = null!;

        protected override void OnStart() => Play();

        private void Play() => Windows.Open(new IntroVideoWindow.Options()).Closed += () =>
        {
            // The window may close because the component is going away; without this test it would
            // go on opening windows after its own end.
            if (Exists)
            {
                Play();
            }
        };
    }
}
