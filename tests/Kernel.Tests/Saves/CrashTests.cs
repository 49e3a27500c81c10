using System.Diagnostics;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Resources;

namespace Keystave.Tests.Saves;

public class CrashTests
{
    [Fact]
    public async Task A_game_killed_while_it_saves_starts_with_the_last_state_or_the_one_before_it()
    {
        const int Players = 8;
        const int Kills = 13;
        await Task.WhenAll(Enumerable.Range(1, Players).Select(seed => Task.Run(() => PlayAndKill(new Rng((uint)seed), Kills))));
    }

    private static async Task PlayAndKill(Rng random, int kills)
    {
        UserFolder folder = UserFolder.Temporary();
        (int saved, int begun) = (0, 0);
        for (int kill = 0; kill < kills; kill++)
        {
            using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(CrashTests).Assembly.Location, folder.Path])
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
                Environment = { ["DOTNET_TieredPGO"] = "0" },
            })!;
            string found = await game.StandardOutput.ReadLineAsync() ?? await game.StandardError.ReadToEndAsync();
            Assert.StartsWith("found ", found);
            int state = int.Parse(found["found ".Length..]);
            Assert.InRange(state, saved, begun);
            (saved, begun) = (state, state);

            await Task.Delay(random.NextInt(0, 30));
            game.Kill();
            foreach (string line in (await game.StandardOutput.ReadToEndAsync()).Split('\n')[..^1])
            {
                int next = int.Parse(line[6..]);
                (saved, begun) = line.StartsWith("saved", StringComparison.Ordinal) ? (next, begun) : (saved, next);
            }
        }

        folder.Delete();
    }
}
