using System.Diagnostics;
using EngineLog = Brightloom.Engine.Log;

namespace Keystave;

/// <summary>Where the developers' messages of <see cref="Logger"/> go.</summary>
public interface ILogger
{
    void Log(string message);

    void Log(string categoryKey, string message);
}

/// <summary>
/// Messages for developers, by category. A release build leaves out every call; what a player's log must show goes to the
/// engine's log directly.
/// </summary>
public static class Logger
{
    private const int Kept = 200;
    private static readonly Dictionary<string, List<string>> History = [];

    public static ILogger? LoggerImplementation { get; set; } = new CustomizableEngineLogger(new DefaultLoggerSettings());

    [Conditional("DEBUG")]
    public static void Log(string message) => LoggerImplementation?.Log(message);

    [Conditional("DEBUG")]
    public static void Log(string categoryKey, string message)
    {
        if (!History.TryGetValue(categoryKey, out List<string>? messages))
        {
            History.Add(categoryKey, messages = []);
        }

        messages.Add(message);
        if (messages.Count > Kept)
        {
            messages.RemoveAt(0);
        }

        LoggerImplementation?.Log(categoryKey, message);
    }

    /// <summary>The category's last messages, whether they were shown or not, oldest first.</summary>
    public static IReadOnlyList<string> GetLogs(string category) => History.GetValueOrDefault(category) ?? [];
}

/// <summary>Writes to the engine's log, in the colours of the developer console.</summary>
public sealed class CustomizableEngineLogger(ILoggerSettings settings) : ILogger
{
    public void Log(string message) => EngineLog.Info(message);

    public void Log(string categoryKey, string message)
    {
        ILoggerEntry entry = settings.GetEntryFor(categoryKey);
        if (entry.IsEnabled)
        {
            EngineLog.Info($"<color={entry.Color}>{categoryKey} >>\t{message}</color>");
        }
    }
}

/// <summary>Writes everything to the engine's log without colours, for a plain terminal.</summary>
public sealed class SimpleEngineLogger : ILogger
{
    public void Log(string message) => EngineLog.Info(message);

    public void Log(string categoryKey, string message) => EngineLog.Info($"{categoryKey}>>>\t{message}");
}
