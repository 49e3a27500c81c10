namespace Keystave.Tests.Modules;

/// <summary>What the modules of the test application did, in order.</summary>
public sealed class Journal
{
    public static Journal Current { get; set; } = new();

    public List<string> Lines { get; } = [];

    /// <summary>Thrown by the main module when it is installed.</summary>
    public Exception? Failure { get; set; }
}
