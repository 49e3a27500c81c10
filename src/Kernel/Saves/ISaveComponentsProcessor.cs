using Keystave.Modules;

namespace Keystave.Saves;

/// <summary>Sees, and may change, every record before its service gets it. All bound ones take part, by priority.</summary>
public interface ISaveComponentsProcessor
{
    Priority Priority { get; }

    /// <summary>A record read from the save.</summary>
    void ProcessExistingComponent(SaveComponent saveComponent);

    /// <summary>The initial record of a service that found none in the save.</summary>
    void ProcessNewComponent(SaveComponent saveComponent);
}
