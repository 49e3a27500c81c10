using System.Globalization;
using System.Numerics;
using Brightloom.Engine.Frame;

namespace Brightloom.Vantra;

/// <summary>What the command line asks for.</summary>
internal sealed record Options
{
    public const string Help = """
        ./play                      the game
          --launcher                developer settings first, then the game
          --play-money              sells for play money what players would pay for
          --tools                   Tab opens the developers' table, and nights have tools of their own
          --screen NAME             one developer screen
          --stage NAME              one night without the lobby, such as workshop
          --simulation FOLDER       plays nights by itself, as the files in FOLDER/Simulation say, and writes tables there
          --shot FILE.png           a picture of the window, then the end ...
          --after SECONDS           ... after so many seconds (1)
          --film FILE               plays a script of taps and keys, and saves exact pictures and the sound of it
          --tutorials               films, pictures and runs without a window begin as a new player does, not in the lobby
          --size WIDTHxHEIGHT       the window's size
          --headless --seconds N    the game without a window, as fast as it can
          --timings                 how long each phase of the start takes
        """;

    /// <summary>Without a window.</summary>
    public bool Headless { get; init; }

    /// <summary>The game ends by itself after so many seconds.</summary>
    public double? Seconds { get; init; }

    /// <summary>A developer screen instead of the game.</summary>
    public string? Screen { get; init; }

    /// <summary>A night without the lobby, by the name of its tables.</summary>
    public string? Stage { get; init; }

    /// <summary>The folder of a simulation, which plays by itself.</summary>
    public string? Simulation { get; init; }

    /// <summary>A PNG file that gets what the window shows after <see cref="After"/> seconds; then the game ends.</summary>
    public string? Shot { get; init; }

    public double After { get; init; } = 1;

    /// <summary>Plays the game in place of the player.</summary>
    public Film? Film { get; init; }

    /// <summary>The window's width and height.</summary>
    public Vector2? Size { get; init; }

    public bool Timings { get; init; }

    /// <summary>Developer settings come before the game.</summary>
    public bool Launcher { get; init; }

    /// <summary>What players would pay for can be bought.</summary>
    public bool PlayMoney { get; init; }

    /// <summary>They also meet who only watches.</summary>
    public bool Tutorials { get; init; }

    /// <summary>Developers have their tools in the game.</summary>
    public bool Tools { get; init; }

    /// <summary>Nobody sits there who could learn anything.</summary>
    public bool IsWatched => Headless || Film is not null || Shot is not null;

    public static Options Parse(string[] arguments)
    {
        var options = new Options();
        for (int i = 0; i < arguments.Length; i++)
        {
            string name = arguments[i];
            string Value() => ++i < arguments.Length && arguments[i] != "" ? arguments[i] : throw new UsageException($"{name} needs a value.");
            options = name switch
            {
                "--headless" => options with { Headless = true },
                "--launcher" => options with { Launcher = true },
                "--play-money" => options with { PlayMoney = true },
                "--tools" => options with { Tools = true },
                "--timings" => options with { Timings = true },
                "--seconds" => options with { Seconds = Number(name, Value()) },
                "--after" => options with { After = Number(name, Value()) },
                "--screen" => options with { Screen = Value() },
                "--stage" => options with { Stage = Value() },
                "--simulation" => options with { Simulation = Value() },
                "--tutorials" => options with { Tutorials = true },
                "--shot" => options with { Shot = PictureFile(Value()) },
                "--film" => options with { Film = Script(Value()) },
                "--size" => options with { Size = WindowSize(Value()) },
                _ => throw new UsageException($"{name} is no option.\n{Help}"),
            };
        }

        return options is { Headless: true, Seconds: null }
            ? throw new UsageException("Without a window nobody can end the game: add --seconds N.")
            : options;
    }

    private static double Number(string name, string text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) && number >= 0 && double.IsFinite(number)
            ? number
            : throw new UsageException($"{name} needs a number of seconds, not \"{text}\".");

    private static string PictureFile(string path) =>
        path.EndsWith(".png", StringComparison.Ordinal) && Directory.Exists(Path.GetDirectoryName(Path.GetFullPath(path)))
            ? path
            : throw new UsageException($"--shot needs a file that ends in .png in a folder that exists, not \"{path}\".");

    private static Film Script(string path)
    {
        try
        {
            return File.Exists(path) ? Film.Open(path) : throw new UsageException($"--film needs a script, and there is no file \"{path}\".");
        }
        catch (FormatException mistake)
        {
            throw new UsageException(mistake.Message);
        }
    }

    private static Vector2 WindowSize(string text) =>
        text.Split('x') is [var width, var height] && int.TryParse(width, out int x) && int.TryParse(height, out int y) && x > 0 && y > 0
            ? new Vector2(x, y)
            : throw new UsageException($"--size needs a width and a height as in 540x960, not \"{text}\".");
}

/// <summary>The player mistyped an option; the message tells them.</summary>
internal sealed class UsageException(string message) : Exception(message);
