/*
 * Types lines into the developer console and compares its answers. The test class is itself the
 * output that the executor writes to: it collects what comes back in a list, in which the expected
 * answer must then be found. xUnit makes a new instance for each case, so every case begins with
 * an empty list and a game of its own.
 */
using Brightloom.Framework;

namespace Brightloom.Vantra.Tests.Tools;

public sealed class ConsoleTests : IConsoleOutput
{
    private readonly List<string> lines = [];

    /// <summary>
    /// Case and the kind of space between words don't matter, but a space in front does: " help" is
    /// not found. Amounts far out of range must be refused with an answer.
    /// </summary>
    [Theory]
    [InlineData("skills show", "Name = <color=red>Throwing Needle</color> id = <color=green>Dart</color>")]
    [InlineData("SKILLS \t show all", "Name = <color=red>Cup of Tea</color> id = <color=green>HealBooster</color>")]
    [InlineData("help", "<color=white><i>skills show</i></color> <color=grey>show all skills ids, but not blacklisted!</color>")]
    [InlineData("skills", "error: Can not find such command. Check it or run <b>help</b>")]
    [InlineData(" help", "error: Can not find such command. Check it or run <b>help</b>")]
    [InlineData("equip add norm.wp.001", "Equipment added")]
    [InlineData("equip add exc0.wp.101", "Equipment added")]
    [InlineData("equip add epic.we.001", "error: Not added, bad id: it is written like exc1.gl.005")]
    [InlineData("equip add rnd 3", "3 pieces of equipment added")]
    [InlineData("equip add rnd 2000000000", "error: Not added: from 1 to 10000 at once")]
    [InlineData("materials add 2000000000 wp norm", "error: Not added: from 1 to 10000 at once")]
    [InlineData("designs add 2000000000 wp", "error: Not added: from 1 to 10000 at once")]
    [InlineData("designs add 2 wp", "Designs added")]
    [InlineData("equip add rnd", "error: Command produced an error. Check log for details")]
    [InlineData("materials add 2 wp exc0", "Materials added")]
    [InlineData("materials add 2 exc0 wp", "error: Not added, bad type")]
    [InlineData("materials add 2 wp best", "error: Not added, bad grade")]
    [InlineData("events show", "gem_weekend")]
    [InlineData("events begin gem_weekend", "Event begun")]
    [InlineData("events end gem_weekend", "error: Command produced an error. Check log for details")]
    public void A_typed_line_is_answered(string line, string answer)
    {
        using var game = new TestGame();
        game.PlayUntil(() => game.Scenes.Contains("Lobby"));

        game.Resolve<IConsoleExecutor>().Execute(line, this);

        // One whole line has to equal the answer; other lines may stand around it.
        Assert.Contains(answer, lines);
    }

    /// <summary>
    /// The prefix tells errors from successes: "Not added, bad type" is kept as "error: Not added,
    /// bad type".
    /// </summary>
    void IConsoleOutput.WriteError(string message) => lines.Add("error: " + message);

    void IConsoleOutput.WriteSuccess(string message) => lines.Add(message);

    void IConsoleOutput.Write(string message) => lines.Add(message);
}
