using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.UI;

namespace Brightloom.Framework.Tutorial;

/// <summary>Darkens everything but one place, which alone can be used.</summary>
public sealed class TutorialFocusWindow : Window<TutorialFocusWindow.Options>
{
    protected internal override WindowBackground Background => WindowBackground.None;

    protected override UiFader Fader { get; } = new AlphaFader();

    protected internal override Element Build()
    {
        Element? target = WindowOptions.Target?.Invoke();
        var darkness = new Dimmer(WindowOptions.DarkColor ?? Color.Black.Fade(0.7f))
        {
            HoleShape = target?.Get<TutorialAnchor>()?.HighlightShape ?? Dimmer.RoundedRect,
            RaisedAreInReach = false,
        };
        foreach (Element element in WindowOptions.Raised?.Invoke() ?? [])
        {
            darkness.Raise(element);
        }

        darkness.Add(new Following(darkness, target, WindowOptions.Place));
        return darkness;
    }

    /// <summary>What is behind must not go away now.</summary>
    protected internal override bool OnBackPressed() => true;

    /// <summary>The hole stays with what it shows: beside it, the player could never touch it.</summary>
    private sealed class Following(Dimmer darkness, Element? target, Func<Rect>? place) : Component, ILateUpdated
    {
        public void LateUpdate(FrameClock clock)
        {
            if (place is not null)
            {
                darkness.Clear(place());
            }
            else if (target is { IsActive: true })
            {
                darkness.ClearAround(target);
            }
        }
    }

    /// <param name="Target">Stays clear.</param>
    /// <param name="DarkColor">Null for the usual one.</param>
    public sealed record Options(Func<Element>? Target = null, Color? DarkColor = null) : IWindowOptions<TutorialFocusWindow>
    {
        /// <summary>Stays clear instead of a target, in units of the canvas.</summary>
        public Func<Rect>? Place { get; init; }

        /// <summary>Can be seen as well, but not be used.</summary>
        public Func<IEnumerable<Element>>? Raised { get; init; }
    }
}
