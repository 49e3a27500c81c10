/*
 * Fades elements by animating opacity alone, equally long both ways.
 */
using Brightloom.Engine.Ui;

namespace Brightloom.Framework.UI;

/// <summary>Becomes visible and transparent in place.</summary>
public sealed class AlphaFader(float seconds = 0.3f) : UiFader
{
    /// <summary>
    /// Sets no starting opacity, so it goes on from the current one.
    /// </summary>
    public override Task<bool> FadeIn(Element element) => Run(element.FadeTo(1), seconds);

    public override Task<bool> FadeOut(Element element) => Run(element.FadeTo(0), seconds);
}
