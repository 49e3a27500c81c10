using Brightloom.Engine.Drawing;

namespace Keystave.Logging;

/// <summary>One category of "LoggerSettings.json".</summary>
/// <param name="EntryColor">#RRGGBB or #RRGGBBAA.</param>
public sealed record LoggerEntry(string Category, bool Enabled, string EntryColor = "#FFFFFF") : ILoggerEntry
{
    public bool IsEnabled => Enabled;

    public Color Color { get; } = Color.Hex(EntryColor);
}
