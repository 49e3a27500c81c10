using Keystave.Modules;

namespace Keystave.Saves.Format;

/// <summary>The stages of a pipeline in the settings don't fit together.</summary>
public sealed class BrokenSavePipelineException(string message) : KeystaveException(message);
