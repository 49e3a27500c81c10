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
        int[] kills = await Task.WhenAll(Enumerable.Range(1, Players).Select(seed => Task.Run(() => PlayAndKill(new Rng((uint)seed), 14))));

        Assert.Equal(Players * 14, kills.Sum());
    }

    private static async Task<int> PlayAndKill(Rng random, int kills)
    {
        UserFolder folder = UserFolder.Temporary();
        (int saved, int begun) = (0, 0);
        for (int kill = 0; kill < kills; kill++)
        {
            using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(CrashTests).Assembly.Location, folder.Path])
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            string found = await game.StandardOutput.ReadLineAsync() ?? await game.StandardError.ReadToEndAsync();
            Assert.StartsWith("found ", found);
            int state = int.Parse(found["found ".Length..]);
            Assert.InRange(state, saved, begun);
            (saved, begun) = (state, state);

            await Task.Delay(random.NextInt(0, 60));
            game.Kill();
            foreach (string line in (await game.StandardOutput.ReadToEndAsync()).Split('\n')[..^1])
            {
                int next = int.Parse(line[6..]);
                (saved, begun) = line.StartsWith("saved", StringComparison.Ordinal) ? (next, begun) : (saved, next);
            }
        }

        folder.Delete();
        return kills;
    }
}
