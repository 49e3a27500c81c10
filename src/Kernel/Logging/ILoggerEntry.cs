using Brightloom.Engine.Drawing;

namespace Keystave.Logging;

/// <summary>How messages of a category appear.</summary>
public interface ILoggerEntry
{
    bool IsEnabled { get; }

    Color Color { get; }
}
