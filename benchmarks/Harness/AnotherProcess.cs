using System.Diagnostics;

namespace Brightloom.Bench.Harness;

/// <summary>Starts this program again, for work that needs a fresh process or a core of its own.</summary>
internal static class AnotherProcess
{
    /// <returns>All that it has written.</returns>
    public static string Run(params string[] arguments)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, [typeof(AnotherProcess).Assembly.Location, .. arguments])
        {
            RedirectStandardOutput = true,
        };
        using Process process = Process.Start(start)!;
        string written = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 ? written
            : throw new InvalidOperationException($"\"{string.Join(' ', arguments)}\" has failed; what went wrong stands above.");
    }
}
