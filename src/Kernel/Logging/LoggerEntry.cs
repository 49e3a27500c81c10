using Brightloom.Engine.Drawing;

namespace Keystave.Logging;

/// <summary>One category of "LoggerSettings.json".</summary>
/// <param name="EntryColor">#RRGGBB or #RRGGBBAA; white when the file names none.</param>
public sealed record LoggerEntry(string Category, bool Enabled, string? EntryColor = null) : ILoggerEntry
{
    public bool IsEnabled => Enabled;

    public Color Color { get; } = EntryColor is null ? Color.White : Color.Hex(EntryColor);
}
