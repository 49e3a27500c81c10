using Keystave.Modules;

namespace Keystave.Commands;

/// <summary>On a class that no service depends on but that must exist for the whole run, such as one that only listens.</summary>
public sealed class StandaloneAttribute : KeystaveAttribute;
