namespace Keystave.Logging;

/// <summary>Where the developers' messages of <see cref="Logger"/> go.</summary>
public interface ILogger
{
    void Log(string message);

    void Log(string categoryKey, string message);
}
