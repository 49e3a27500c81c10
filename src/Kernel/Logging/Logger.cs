using System.Diagnostics;

namespace Keystave.Logging;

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
