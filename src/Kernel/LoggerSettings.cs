using Brightloom.Engine.Drawing;
using Brightloom.Engine.Resources;
using Newtonsoft.Json;

namespace Keystave;

/// <summary>Knows how the messages of each category appear.</summary>
public interface ILoggerSettings
{
    ILoggerEntry GetEntryFor(string category);
}

/// <summary>How messages of a category appear.</summary>
public interface ILoggerEntry
{
    bool IsEnabled { get; }

    Color Color { get; }
}

/// <summary>Shows only the categories that are listed and enabled.</summary>
public sealed class LoggerSettings(IReadOnlyList<LoggerEntry> entries) : ILoggerSettings
{
    private const string File = "LoggerSettings.json";
    private static readonly LoggerEntry Disabled = new();

    /// <summary>From the list in "LoggerSettings.json"; without that file every category shows.</summary>
    public static ILoggerSettings Load(ResourceFiles resources) => resources.Has(File)
        ? new LoggerSettings(JsonConvert.DeserializeObject<List<LoggerEntry>>(resources.ReadText(File)) ?? [])
        : new DefaultLoggerSettings();

    public ILoggerEntry GetEntryFor(string category) => entries.FirstOrDefault(entry => entry.Category == category) ?? Disabled;
}

/// <summary>One category of "LoggerSettings.json".</summary>
public sealed class LoggerEntry : ILoggerEntry
{
    public string Category { get; init; } = "";

    public bool Enabled { get; init; }

    /// <summary>#RRGGBB or #RRGGBBAA.</summary>
    public string EntryColor { get; init; } = "#FFFFFF";

    public bool IsEnabled => Enabled;

    public Color Color => Color.Hex(EntryColor);
}

/// <summary>Shows every category in white.</summary>
public sealed class DefaultLoggerSettings : ILoggerSettings
{
    private static readonly LoggerEntry Entry = new() { Enabled = true };

    public ILoggerEntry GetEntryFor(string category) => Entry;
}
