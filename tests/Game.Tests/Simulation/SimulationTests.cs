/*
 * Checks the simulation mode, in which the game plays nights by itself as the files in its user
 * folder ask, and then closes. Each test prepares the folder with ShortenNight and Write; Simulate
 * then runs a game on it until it closes and tells whether it failed. The tables, the run number
 * or the log show the rest. The files must be in place before Simulate is called, as the game
 * takes its orders from them.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.App;

namespace Brightloom.Vantra.Tests.Simulation;

public sealed class SimulationTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so no case sees the files of another.
    /// </summary>
    private readonly UserFolder folder = UserFolder.Temporary();

    public void Dispose() => folder.Delete();

    /// <summary>
    /// LevelsToPlay is the number to stop at: starting from 7, a 9 gives runs 7 and 8, and
    /// RunNumber ends at 9. The space and the line break around the 7 must do no harm.
    /// </summary>
    [Theory]
    [InlineData("episode.market", 0)]
    [InlineData("episode.workshop", 3)]
    public void It_plays_the_runs_that_its_folder_asks_for_and_the_same_seed_gives_the_same_run(string level, int movement)
    {
        ShortenNight(level);
        Write("Simulation/LevelsToPlay.txt", "9");
        Write("Simulation/RunNumber.txt", " 7\n");
        Write("Simulation/simulation.json", $$"""
            { "LevelName": "{{level}}", "StartHp": 500, "StartAttack": 200, "TimeScale": 6, "DamageExportFrequency": 5, "ExpToCollect": 0.5,
              "SkillSelectionSeed": 3, "BuildNumber": 12, "MoveBehaviourType": {{movement}}, "ExperienceCollectType": 1, "LevelUpPeriodSeconds": 4 }
            """);

        Assert.False(Simulate());

        Assert.Equal("9", File.ReadAllText(folder.PathOf("Simulation/RunNumber.txt")));
        string[][] tables = [.. Enumerable.Range(7, 2).Select(run => File.ReadAllLines(Assert.Single(folder.Find($"{level}Simulation_12_{run}_*.csv"))))];
        Assert.Equal(tables[0], tables[1]);
        // The samples begin in the third row, and their times go in steps of 5, the
        // DamageExportFrequency.
        Assert.Equal(["0.0", "5.0", "10.0"], tables[0][2..5].Select(row => row.Split(';')[0]));
        foreach (string name in new[] { "waves", "skills" })
        {
            string[] lines = File.ReadAllLines(folder.PathOf($"cumulative_{name}_{level}_.csv"));
            int ids = Array.IndexOf(lines[0].Split(';'), "runId");
            string[] runs = [.. lines[1..].Where(line => line != "").Select(line => line.Split(';')[ids]).Distinct()];
            Assert.Equal(2, runs.Length);
            // Only the run id may differ between the two runs, so it is cut out before their rows
            // are compared.
            Assert.Equal(
                lines.Where(line => line.Contains(runs[0])).Select(line => line.Replace(runs[0], "")),
                lines.Where(line => line.Contains(runs[1])).Select(line => line.Replace(runs[1], "")));
        }
    }

    /// <summary>
    /// Each case starts from a playable set of files and spoils it with one more. The last makes a
    /// folder with the name of a table, so that the table cannot be written there. RunNumber must
    /// stay at 5, as no run was completed.
    /// </summary>
    [Theory]
    [InlineData("Simulation/simulation.json", """{ "LevelName": "episode.nowhere", "StartAttack": 200, "TimeScale": 1 }""")]
    [InlineData("Simulation/simulation.json", """{ "LevelName": "Lobby", "StartAttack": 200, "TimeScale": 1 }""")]
    [InlineData("Simulation/simulation.json", """{ "LevelName": "episode.workshop", "StartAttack": 200 }""")]
    [InlineData("Simulation/simulation.json", """{ "LevelName": "episode.workshop", "StartAttack": -1, "TimeScale": 1 }""")]
    [InlineData("Simulation/simulation.json", """{ "LevelName": "episode.workshop", "StartAttack": 200, "TimeScale": 1, "MoveBehaviourType": 3 }""")]
    [InlineData("Simulation/simulation.json", """{ "LevelName": "episode.workshop", "StartAttack": 200, "TimeScale": 1, "DamageExportFrequency": 1e-5 }""")]
    [InlineData("Simulation/LevelsToPlay.txt", "many")]
    [InlineData("Simulation/simulation.json", """{ "LevelName": "episode.workshop", "StartAttack": 200, "TimeScale": 1, "TrialDifficulty": 3 }""")]
    [InlineData("Episodes/ep_workshop.csv", "no;table")]
    [InlineData("Episodes/ep_workshop.csv", "")]
    [InlineData("cumulative_waves_episode.workshop_.csv/file", "where a table should be written")]
    public void One_that_cannot_be_played_or_kept_ends_and_says_so(string file, string text)
    {
        ShortenNight("episode.workshop");
        Write("Simulation/RunNumber.txt", "5");
        Write("Simulation/simulation.json", """{ "LevelName": "episode.workshop", "StartAttack": 200, "TimeScale": 6, "ExpToCollect": 1 }""");
        Write(file, text);

        Assert.True(Simulate());
        Assert.Equal("5", File.ReadAllText(folder.PathOf("Simulation/RunNumber.txt")));
    }

    /// <summary>
    /// The waves come for a second each and the boss has an HpModifier of 0. The game must stop
    /// waiting by itself, fail, and log that the night isn't over.
    /// </summary>
    [Fact]
    public void A_night_that_cannot_be_won_is_given_up()
    {
        ShortenNight("episode.workshop", seconds: 1);
        string table = folder.PathOf("Episodes/ep_workshop.csv");
        string[] lines = File.ReadAllLines(table);
        // ShortenNight leaves two heading rows, the first wave and the boss, so the boss is at
        // index 3 and the column names are at index 1.
        string[] boss = lines[3].Split(';');
        boss[Array.IndexOf(lines[1].Split(';'), "HpModifier")] = "0";
        lines[3] = string.Join(';', boss);
        File.WriteAllLines(table, lines);
        Write("Simulation/simulation.json", """{ "LevelName": "episode.workshop", "StartAttack": 200, "TimeScale": 100, "ExpToCollect": 1 }""");

        using var log = new LogLines();
        Assert.True(Simulate());
        Assert.Contains(log.Complaints, line => line.Contains("isn't over"));
    }

    /// <returns>Whether it has failed.</returns>
    private bool Simulate()
    {
        using var game = new SimulatedGame(Platform.Headless() with { Folder = folder });
        game.PlayUntil(() => game.Loop.App.IsClosing);
        return GameStart.HasFailed(game.Loop);
    }

    /// <summary>Leaves the first wave, no boxes, and the last boss soon after it.</summary>
    /// <param name="seconds">So long each of them comes.</param>
    private void ShortenNight(string level, int seconds = 11)
    {
        string name = level.Replace("episode.", "ep_") + ".csv";
        string[] lines = new ResourceFiles(ResourceFiles.FindFolder()).ReadText("Configs/" + name).Split('\n');
        // The waves end at the first blank line, so the row before it is the last boss. Trim lets
        // a line with only a carriage return count as blank.
        int end = Array.FindIndex(lines, line => line.Trim() == "");
        // With 11 seconds the first wave comes from 0 to 11 and the boss from 12 to 23; with 1
        // second, from 0 to 1 and from 2 to 3.
        Write("Episodes/" + name, string.Join('\n', [.. lines[..2], Move(lines[2], 0), Move(lines[end - 1], seconds + 1), .. lines[end..].Where(line => !line.StartsWith("box;"))]));

        string Move(string row, int start)
        {
            string[] cells = row.Split(';');
            (cells[4], cells[5]) = ($"{start}", $"{start + seconds}");
            return string.Join(';', cells);
        }
    }

    private void Write(string name, string text)
    {
        // The name may lead into a folder that does not exist yet, which WriteAllText would not
        // create.
        Directory.CreateDirectory(Path.GetDirectoryName(folder.PathOf(name))!);
        File.WriteAllText(folder.PathOf(name), text);
    }

    private sealed class SimulatedGame(Platform platform) : TestGame(platform, GameStart.Simulate);
}
