using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Meta.Storefront;

/// <summary>What the stall is built of.</summary>
internal static class Wood
{
    public static readonly Color Face = Color.Hex("#7A4A5E");
    public static readonly Color Shine = Color.Hex("#A56A74");
}
