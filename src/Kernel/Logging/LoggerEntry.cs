/*
 * Carries a category's settings from JSON and presents them as an ILoggerEntry.
 */
using Brightloom.Engine.Drawing;

namespace Keystave.Logging;

/// <summary>One category of "LoggerSettings.json".</summary>
public sealed class LoggerEntry : ILoggerEntry
{
    public string Category { get; init; } = "";

    /// <summary>
    /// Stays false when the JSON omits it, so a listed category can still be hidden.
    /// </summary>
    public bool Enabled { get; init; }

    /// <summary>#RRGGBB or #RRGGBBAA.</summary>
    public string EntryColor { get; init; } = "#FFFFFF";

    public bool IsEnabled => Enabled;

    public Color Color => Color.Hex(EntryColor);
}
