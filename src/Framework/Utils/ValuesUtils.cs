using System.Globalization;

namespace Brightloom.Framework.Utils;

/// <summary>Numbers from texts that people wrote.</summary>
public static class ValuesUtils
{
    public static string WithoutSpaces(this string text) => text.Replace(" ", "");

    /// <summary>A comma counts as the decimal point: "1,5" is one and a half, and so "1,000" is one.</summary>
    public static float Convert(string text) => float.Parse(text.Replace(',', '.'), NumberStyles.Any, CultureInfo.InvariantCulture);
}
