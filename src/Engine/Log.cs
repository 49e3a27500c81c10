namespace Brightloom.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>The engine's log: plain lines on the error stream and to whoever listens (a file, the developer console, a test).</summary>
public static class Log
{
    /// <summary>Every line as it is written.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string message) => Write(LogLevel.Info, message);

    public static void Warning(string message) => Write(LogLevel.Warning, message);

    public static void Error(string message) => Write(LogLevel.Error, message);

    /// <summary>An error that was caught so that the game goes on; <paramref name="context"/> says where it happened.</summary>
    public static void Exception(Exception exception, string context) => Write(LogLevel.Error, $"{context}: {exception}");

    private static void Write(LogLevel level, string message)
    {
        Console.Error.WriteLine(level == LogLevel.Info ? message : $"{level}: {message}");
        Written?.Invoke(level, message);
    }
}
