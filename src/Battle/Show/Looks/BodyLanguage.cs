using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>
/// Lets a creature show what happens to it: it pops up when it appears, is squashed by blows and crouches before it rushes.
/// </summary>
public struct BodyLanguage
{
    /// <summary>Seconds since it appeared.</summary>
    public float Age;

    /// <summary>How fresh the last blow is, from 1 to 0.</summary>
    public float Pain;

    /// <summary>The colour in which it flashes.</summary>
    public Color Flash;

    /// <summary>From 0 to 1: it gathers itself for an attack, and glows as a warning.</summary>
    public float Tension;

    /// <summary>Nothing has happened to it since it was last put into shape.</summary>
    internal bool IsCalm;
}
