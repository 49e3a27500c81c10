/*
 * Ignores the category and returns one shared entry, whose properties are init-only.
 */
namespace Keystave.Logging;

/// <summary>Shows every category in white.</summary>
public sealed class DefaultLoggerSettings : ILoggerSettings
{
    private static readonly LoggerEntry Entry = new() { Enabled = true };

    public ILoggerEntry GetEntryFor(string category) => Entry;
}
