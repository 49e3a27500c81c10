using Brightloom.Framework;

namespace Brightloom.Vantra.Tests.Tools;

public sealed class ConsoleTests : IConsoleOutput
{
    private readonly List<string> lines = [];

    [Theory]
    [InlineData("skills show", "Name = <color=red>Throwing Needle</color> id = <color=green>Dart</color>")]
    [InlineData("SKILLS \t show all", "Name = <color=red>Cup of Tea</color> id = <color=green>HealBooster</color>")]
    [InlineData("help", "<color=white><i>skills show</i></color> <color=grey>show all skills ids, but not blacklisted!</color>")]
    [InlineData("skills", "error: Can not find such command. Check it or run <b>help</b>")]
    [InlineData(" help", "error: Can not find such command. Check it or run <b>help</b>")]
    public void A_typed_line_is_answered(string line, string answer)
    {
        using var game = new TestGame();
        game.PlayUntil(() => game.Scenes.Contains("Lobby"));

        game.Resolve<IConsoleExecutor>().Execute(line, this);

        Assert.Contains(answer, lines);
    }

    void IConsoleOutput.WriteError(string message) => lines.Add("error: " + message);

    void IConsoleOutput.WriteSuccess(string message) => lines.Add(message);

    void IConsoleOutput.Write(string message) => lines.Add(message);
}
