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

    /// <summary>In one of those processes: does each <paramref name="of"/>th piece of the work and writes what came of it.</summary>
    public static void DoShare<T>(int pieces, int share, int of, Func<int, T> work)
    {
        // The game tells all that happens in it.
        Console.SetError(TextWriter.Null);
        for (int piece = share; piece < pieces; piece += of)
        {
            Console.WriteLine(JsonConvert.SerializeObject(work(piece)));
        }
    }

    private static T[] ReadShare<T>(string benchmark, int share, int of)
    {
        string[] lines = AnotherProcess.Run(benchmark, Invariant(share), Invariant(of)).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        return Array.ConvertAll(lines, line => JsonConvert.DeserializeObject<T>(line)!);
    }

    private static string Invariant(int number) => number.ToString(CultureInfo.InvariantCulture);
}
