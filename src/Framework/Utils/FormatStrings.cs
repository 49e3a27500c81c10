using System.Globalization;

namespace Brightloom.Framework.Utils;

/// <summary>How numbers are written for other programs.</summary>
public static class FormatStrings
{
    /// <summary>All digits of a double, never with an exponent.</summary>
    public static readonly string DoubleFixedPoint = "0." + new string('#', 339);

    public static readonly NumberFormatInfo FloatNumberFormat = NumberFormatInfo.InvariantInfo;
}
