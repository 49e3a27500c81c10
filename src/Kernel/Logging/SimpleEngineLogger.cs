using EngineLog = Brightloom.Engine.Log;

namespace Keystave.Logging;

/// <summary>Writes everything to the engine's log without colours, for a plain terminal.</summary>
public sealed class SimpleEngineLogger : ILogger
{
    public void Log(string message) => EngineLog.Info(message);

    public void Log(string categoryKey, string message) => EngineLog.Info($"{categoryKey}>>>\t{message}");
}
