namespace Keystave.Logging;

/// <summary>Knows how the messages of each category appear.</summary>
public interface ILoggerSettings
{
    ILoggerEntry GetEntryFor(string category);
}
