using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.UI;

namespace Brightloom.Framework.Tutorial;

/// <summary>Darkens everything but one element, which alone can be used.</summary>
public sealed class TutorialFocusWindow : Window<TutorialFocusWindow.Options>
{
    protected internal override WindowBackground Background => WindowBackground.None;

    protected override UiFader Fader { get; } = new AlphaFader();

    protected internal override Element Build()
    {
        Element target = WindowOptions.Target();
        var darkness = new Dimmer(WindowOptions.DarkColor ?? Color.Black.Fade(0.7f))
        {
            HoleShape = target.Get<TutorialAnchor>()?.HighlightShape ?? Dimmer.RoundedRect,
        };
        darkness.Add(new Following(darkness, target));
        return darkness;
    }

    /// <summary>What is behind must not go away now.</summary>
    protected internal override bool OnBackPressed() => true;

    /// <summary>The hole stays with the element: beside it, the player could never touch it.</summary>
    private sealed class Following(Dimmer darkness, Element target) : Component, ILateUpdated
    {
        public void LateUpdate(FrameClock clock)
        {
            if (target.IsActive)
            {
                darkness.ClearAround(target);
            }
        }
    }

    /// <param name="Target">Stays clear.</param>
    /// <param name="DarkColor">Null for the usual one.</param>
    public sealed record Options(Func<Element> Target, Color? DarkColor = null) : IWindowOptions<TutorialFocusWindow>;
}
