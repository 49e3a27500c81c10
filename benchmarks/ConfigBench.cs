/*
 * Measures how long the configuration commands take to read a folder of generated files. Run
 * writes 25 files of each of three kinds once, then calls Read repeatedly, and each Read builds a
 * new loop, scene and container over the same folder. Only the commands are timed, and a read that
 * doesn't yield 75 configurations throws, so that a failed read can't pass for a fast one.
 */
using System.Diagnostics;
using Brightloom.Bench.Harness;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Keystave;
using Keystave.Commands;
using Keystave.Configuration;
using Keystave.Modules;
using Keystave.Scenes;

namespace Brightloom.Bench;

/// <summary>Reading 75 configuration files: tables of 120 rows, JSON with 80 records, and episodes of several sections.</summary>
public static class ConfigBench
{
    /// <summary>
    /// The pattern has to match the names that WriteFiles gives its files; one interface stands for
    /// all 25 tables.
    /// </summary>
    [Config("table_*", typeof(Waves), IsMultiConfig = true, IsOptional = true)]
    public interface IWaves;

    [Config("rules_*", typeof(Rules), IsMultiConfig = true, IsOptional = true)]
    public interface IRules;

    [Config("episode_*", typeof(Episode), IsMultiConfig = true, IsOptional = true)]
    public interface IEpisode;

    public static void Run(BenchTable table)
    {
        UserFolder folder = UserFolder.Temporary();
        WriteFiles(folder.PathOf("Configs"));
        // This must be the first read in the process, because it includes the compiling of methods
        // that the later reads find ready.
        double cold = Read(folder);
        double warm = BenchTable.Median(Enumerable.Range(0, 25).Select(_ => Read(folder)));
        table.Value("75 files, first in the process", cold, "ms", 400);
        table.Value("75 files, warm", warm, "ms", 100);
    }

    private static double Read(UserFolder folder)
    {
        var loop = new GameLoop(Platform.Headless() with { Resources = new ResourceFiles(folder.Path), Folder = folder });
        using var services = new SceneContexts(loop.Scenes);
        // The settings come from the normal headless resources, since the temporary folder is only
        // given configuration files.
        var settings = new AppSettingsFactory(Platform.Headless().Resources.ReadText);
        // This assembly is listed too because the configuration types of the benchmark are
        // declared in it.
        loop.Scenes.Register("App Environment", scene =>
            scene.Add(new AppContextInstaller(loop, settings, [typeof(Startup).Assembly, typeof(ConfigBench).Assembly])));
        loop.Scenes.Load("App Environment");
        var executor = (IExecutor)services.Newest!.Resolve(typeof(IExecutor));

        long start = Stopwatch.GetTimestamp();
        // The clock stops when this chain returns, so the commands have to finish within it; the
        // count below reveals configurations that are still missing.
        executor.Execute<ApplyLocalOnlyConfigsCommand>().AndThen<StartFetchingConfigsCommand>().AndThen<ApplyFetchedConfigsCommand>();
        double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;

        int read = ((IConfigsRegistry)services.Newest.Resolve(typeof(IConfigsRegistry))).AllConfigs.Count;
        return read == 75 ? time : throw new InvalidOperationException($"Only {read} of 75 configurations were read.");
    }

    private static void WriteFiles(string folder)
    {
        Directory.CreateDirectory(folder);
        // Row 4 begins with creep_4;12;32;4.5;True when the decimal separator is a point. The last
        // fields are round, needles and two empty ones, which fill the three Kinds columns and
        // Note.
        string rows = string.Concat(Enumerable.Range(0, 120).Select(i => $"creep_{i % 9};{i * 3};{i * 3 + 20};{0.5f + (i % 7)};{i % 4 == 0};round;needles;;\r\n"));
        string waves = "Id;From;To;Rate;IsElite;Kinds;Kinds;Kinds;Note\r\n" + rows;
        // Record 3 gets goal 30, weight 3.5, 300 gold and 3 gems. The .5 is literal text, so it
        // keeps its point in any culture.
        string records = string.Join(",\n", Enumerable.Range(0, 80).Select(i =>
            $$"""    { "Id": "mission_{{i}}", "Goal": {{i * 10}}, "Weight": {{i}}.5, "Rewards": { "gold": {{i * 100}}, "gem": {{i}} } }"""));
        string rules = $"{{\n  \"Records\": [\n{records}\n  ]\n}}";
        for (int i = 0; i < 25; i++)
        {
            File.WriteAllText(Path.Combine(folder, $"table_{i}.csv"), waves);
            File.WriteAllText(Path.Combine(folder, $"rules_{i}.json"), rules);
            // The section names equal the property names of Episode. The table text ends with a
            // line break, which puts the next section header on a line of its own.
            File.WriteAllText(Path.Combine(folder, $"episode_{i}.txt"), $"section.Waves:\n{waves}section.Bosses:\n{waves}section.Rules:\n{rules}");
        }
    }

    public sealed class Wave : ICsvRecord
    {
        public string Id { get; set; } = "";

        public int From { get; set; }

        public int To { get; set; }

        public float Rate { get; set; }

        public bool IsElite { get; set; }

        public List<string> Kinds { get; } = [];
    }

    public sealed class Waves : TableConfigFile<Wave>, IWaves;

    public sealed record Mission(string Id, int Goal, float Weight, Dictionary<string, int> Rewards);

    public sealed class Rules : ConfigFile, IRules
    {
        public List<Mission> Records { get; } = [];
    }

    public sealed class Episode : CompoundConfig, IEpisode
    {
        public Waves? Waves { get; set; }

        public Waves? Bosses { get; set; }

        public Rules? Rules { get; set; }
    }
}
