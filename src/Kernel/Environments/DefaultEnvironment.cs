namespace Keystave.Environments;

/// <summary>The kind of run until a scene says otherwise.</summary>
public class DefaultEnvironment : IEnvironment;
