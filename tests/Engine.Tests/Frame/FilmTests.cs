/*
 * Plays a script of timed input lines on a headless loop and checks the step of each event and
 * picture. Events are gathered while the loop ticks, pictures through the callback given to Play.
 * Malformed lines must fail when the film is made, before anything plays.
 */
using System.Numerics;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;

namespace Brightloom.Engine.Tests.Frame;

public sealed class FilmTests
{
    private readonly GameLoop loop = new(Platform.Headless());

    [Fact]
    public void Plays_what_the_script_says_in_exactly_the_steps_it_names()
    {
        var seen = new List<string>();
        var saved = new List<string>();
        // One is taken off so that steps count from zero: at sixty a second, 0.05 seconds is step
        // 3.
        loop.Ticking += clock => seen.AddRange(loop.Input.Events.Select(happening => $"{clock.Step - 1} {happening.Kind} {happening.Key} {happening.Position}"));
        var film = new Film(
            [
                "# a comment, and a line with nothing",
                "",
                "0.1   drag 0.05 100 200 130 200 130 230",
                "0.05  press F1 E   # one after the other",
                "0.2   pictures run 2",
            ],
            "films");

        film.Play(loop, null, file => saved.Add($"{loop.Clock.Step - 1} {Path.GetFileName(file)}"));

        string At(float x, float y) => new Vector2(x, y).ToString();
        // The lines overlap and aren't in order of time, yet the events must be. The drag covers
        // 60 units in 3 steps, so 20 units a step: it turns the corner on the second and reaches
        // (130, 210).
        Assert.Equal(
            [
                $"3 {InputEventKind.KeyDown} F1 {At(0, 0)}", $"5 {InputEventKind.KeyUp} F1 {At(0, 0)}",
                $"6 {InputEventKind.PointerDown} None {At(100, 200)}", $"7 {InputEventKind.PointerMove} None {At(120, 200)}",
                $"7 {InputEventKind.KeyDown} E {At(0, 0)}", $"8 {InputEventKind.PointerMove} None {At(130, 210)}",
                $"9 {InputEventKind.PointerUp} None {At(130, 230)}", $"9 {InputEventKind.KeyUp} E {At(0, 0)}",
            ],
            seen);
        Assert.Equal(["12 run-00.png", "13 run-01.png"], saved);
        Assert.True(loop.App.IsClosing);
    }

    [Theory]
    [InlineData("1 dance")]
    [InlineData("soon tap 1 1")]
    [InlineData("1 hold Q 2")]
    [InlineData("1 drag 1")]
    public void Names_the_line_that_it_doesnt_understand(string line)
    {
        FormatException mistake = Assert.Throws<FormatException>(() => new Film([line], ""));
        Assert.Contains(line, mistake.Message, StringComparison.Ordinal);
    }
}
