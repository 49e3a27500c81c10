using System.Diagnostics;
using System.Globalization;
using Newtonsoft.Json;

namespace Brightloom.Bench.Harness;

/// <summary>Does the work of a benchmark in as many processes as there are cores: they share nothing that one could wait for.</summary>
internal static class AllCores
{
    /// <summary>Starts the program again as "NAME share of" for each share; what each writes, a record a line, comes back.</summary>
    public static T[] Run<T>(string benchmark)
    {
        int cores = Environment.ProcessorCount;
        return [.. Enumerable.Range(0, cores).AsParallel().WithDegreeOfParallelism(cores).SelectMany(share => ReadShare<T>(benchmark, share, cores))];
    }

    private static T[] ReadShare<T>(string benchmark, int share, int of)
    {
        string[] arguments = [typeof(AllCores).Assembly.Location, benchmark, Invariant(share), Invariant(of)];
        using Process process = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        string[] lines = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        process.WaitForExit();
        return process.ExitCode == 0 ? Array.ConvertAll(lines, line => JsonConvert.DeserializeObject<T>(line)!)
            : throw new InvalidOperationException($"A share of {benchmark} has failed; what went wrong stands above.");
    }

    private static string Invariant(int number) => number.ToString(CultureInfo.InvariantCulture);
}
