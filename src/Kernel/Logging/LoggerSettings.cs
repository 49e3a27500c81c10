using Brightloom.Engine.Resources;
using Newtonsoft.Json;

namespace Keystave.Logging;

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
