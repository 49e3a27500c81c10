using EngineLog = Brightloom.Engine.Log;

namespace Keystave.Logging;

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
