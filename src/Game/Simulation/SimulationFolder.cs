using System.Globalization;
using Brightloom.Engine.Resources;
using Newtonsoft.Json;

namespace Brightloom.Vantra.Simulation;

/// <summary>
/// The files by which a simulation is steered, in the folder "Simulation" of the player's data. What is missing there begins
/// as it ships with the game.
/// </summary>
internal sealed class SimulationFolder(UserFolder folder, ResourceFiles shipped)
{
    /// <summary>A null stands for what is left out.</summary>
    private static readonly JsonSerializerSettings Json = new() { NullValueHandling = NullValueHandling.Ignore };

    private const string RunNumber = "RunNumber.txt";

    private int? levelsToPlay;

    /// <summary>Read once.</summary>
    public SimulationConfig Config => field ??= ReadConfig();

    /// <summary>After each run another one follows while its number is below this. Read once.</summary>
    public int LevelsToPlay => levelsToPlay ??= Read("LevelsToPlay.txt", "LevelsToPlay");

    public int GetRunNumber() => Read(RunNumber, "number");

    public void RaiseRunNumber() => Write(RunNumber, checked(GetRunNumber() + 1));

    /// <summary>Whoever watches from outside sees by it that the simulation still goes on. A file that holds no number is left alone.</summary>
    public void RaiseWorkingTicks()
    {
        const string ticks = "WorkingTicks.txt";
        if (TryRead(ticks) is { } number)
        {
            Write(ticks, number + 1);
        }
    }

    private int Read(string file, string name)
    {
        int number = TryRead(file) ?? throw new KeystaveException($"Failed to parse {name} from file!");
        Log.Info($"{char.ToUpperInvariant(name[0])}{name[1..]} from file: {number}");
        return number;
    }

    private int? TryRead(string file) =>
        int.TryParse(File.ReadAllText(PathOf(file)), NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : null;

    private void Write(string file, int number) => File.WriteAllText(PathOf(file), number.ToString(CultureInfo.InvariantCulture));

    private SimulationConfig ReadConfig()
    {
        const string file = "simulation.json";
        SimulationConfig config = JsonConvert.DeserializeObject<SimulationConfig>(File.ReadAllText(PathOf(file)), Json)
            ?? throw new KeystaveException($"{file} says nothing.");
        return FindLack(config) is { } lack ? throw new KeystaveException($"{file} needs {lack}.") : config;
    }

    /// <summary>What the file must say, or the run would never end or write tables without end; null if nothing is missing.</summary>
    private static string? FindLack(SimulationConfig config) => config switch
    {
        { TimeScale: not (>= 0.1f and <= 100) } => "a TimeScale from 0.1 to 100",
        { StartAttack: <= 0 } => "a StartAttack above 0",
        { StartHp: <= 0, MoveBehaviourType: SimulationMoveBehaviourType.Dodging } => "a StartHp above 0 for a hero who dodges",
        { DamageExportFrequency: not (0 or >= 0.1f) } => "a DamageExportFrequency of 0, for no rows, or of at least 0.1",
        { ExpToCollect: not (>= 0 and <= 1) } => "an ExpToCollect from 0 to 1",
        { LevelUpPeriodSeconds: <= 0, ExperienceCollectType: SimulationExperienceCollectType.EveryPeriod } => "a LevelUpPeriodSeconds above 0",
        _ when !Enum.IsDefined(config.ExperienceCollectType) => "an ExperienceCollectType from 0 to 2",
        _ => null,
    };

    private string PathOf(string file)
    {
        string path = folder.PathOf("Simulation/" + file);
        if (!File.Exists(path))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, shipped.ReadText("Simulation/" + file));
        }

        return path;
    }
}
