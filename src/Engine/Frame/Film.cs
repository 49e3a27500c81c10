using System.Globalization;
using System.Numerics;
using Brightloom.Engine.Input;
using Brightloom.Engine.Sound;

namespace Brightloom.Engine.Frame;

/// <summary>
/// Plays the game by a small script and saves exact pictures and the sound of it, however long the machine takes for each.
/// A line says when and what, in seconds and in units of the page of 1080 x 1920; the files go beside the script:
/// <code>
/// 0.5  press F1 F2 F2              keys, one after the other
/// 0.5  hold D 1.5                  a key for 1.5 seconds
/// 1    tap 540 960
/// 1    drag 2 540 1400 700 1400 700 1200    within 2 seconds from place to place
/// 3    picture crowd.png
/// 3    pictures run 30             run-00.png to run-29.png, one each step
/// 0    sound fight.wav             from here to the end
/// 4    end
/// </code>
/// </summary>
public sealed class Film
{
    /// <summary>Keys pressed in a row are held this long, in steps, and so far apart.</summary>
    private const int KeySteps = 2;

    private readonly string folder;
    private readonly List<(int Step, InputEvent Happening)> script = [];
    private readonly Dictionary<int, string> pictures = [];
    private (int Step, string File)? recording;
    private int end;

    /// <param name="folder">Where the files go.</param>
    public Film(IEnumerable<string> lines, string folder)
    {
        this.folder = folder;
        foreach (string line in lines)
        {
            string[] words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length > 0)
            {
                Read(line, words);
            }
        }

        // What happens in the same step stays in the order of the script.
        script = [.. script.OrderBy(moment => moment.Step)];
    }

    public static Film Open(string file) => new(File.ReadLines(file), Path.GetDirectoryName(Path.GetFullPath(file))!);

    /// <param name="mixer">Gives the sound; null for a film without.</param>
    /// <param name="savePicture">Puts what was painted last into a file.</param>
    public void Play(GameLoop loop, Mixer? mixer, Action<string> savePicture)
    {
        float[] heard = new float[Recording.Rate / FrameClock.StepsPerSecond * 2];
        using WaveFile? sound = recording is { } wanted ? new WaveFile(Path.Combine(folder, wanted.File)) : null;
        int next = 0;
        for (int step = 0; step <= end && !loop.App.IsClosing; step++)
        {
            for (; next < script.Count && script[next].Step <= step; next++)
            {
                InputEvent happening = script[next].Happening;
                loop.Input.Report(happening with { Position = happening.Position * loop.Screen.Density });
            }

            loop.Step();
            mixer?.Fill(heard);
            if (step >= recording?.Step)
            {
                sound!.Add(heard);
            }

            if (pictures.TryGetValue(step, out string? picture))
            {
                loop.Paint();
                savePicture(Path.Combine(folder, picture));
            }
        }

        loop.End();
    }

    private void Read(string line, string[] words)
    {
        try
        {
            int step = Steps(words[0]);
            end = Math.Max(end, step);
            string[] rest = words[2..];
            switch (words[1])
            {
                case "press":
                    for (int i = 0; i < rest.Length; i++)
                    {
                        Hold(step + (2 * i * KeySteps), rest[i], KeySteps);
                    }

                    break;
                case "hold":
                    Hold(step, rest[0], Steps(rest[1]));
                    break;
                case "tap":
                    Drag(step, KeySteps, rest);
                    break;
                case "drag":
                    Drag(step, Steps(rest[0]), rest[1..]);
                    break;
                case "picture":
                    pictures[step] = rest[0];
                    break;
                case "pictures":
                    for (int i = 0; i < int.Parse(rest[1], CultureInfo.InvariantCulture); i++)
                    {
                        pictures[step + i] = $"{rest[0]}-{i:00}.png";
                    }

                    break;
                case "sound":
                    recording = (step, rest[0]);
                    break;
                case "end":
                    break;
                default:
                    throw new FormatException($"\"{words[1]}\" is nothing that a film can do");
            }
        }
        catch (Exception exception) when (exception is FormatException or IndexOutOfRangeException or ArgumentException)
        {
            throw new FormatException($"The film doesn't understand \"{line.Trim()}\": {exception.Message}", exception);
        }

        end = Math.Max(end, pictures.Keys.DefaultIfEmpty().Max());
    }

    private static int Steps(string seconds) => (int)MathF.Round(Number(seconds) * FrameClock.StepsPerSecond);

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    private void Hold(int step, string name, int steps)
    {
        Key key = Enum.Parse<Key>(name);
        script.Add((step, new InputEvent(InputEventKind.KeyDown, Key: key)));
        script.Add((step + steps, new InputEvent(InputEventKind.KeyUp, Key: key)));
    }

    private void Drag(int step, int steps, string[] places)
    {
        Vector2[] way = [.. places.Chunk(2).Select(place => new Vector2(Number(place[0]), Number(place[1])))];
        script.Add((step, new InputEvent(InputEventKind.PointerDown, way[0])));
        for (int i = 1; i < steps && way.Length > 1; i++)
        {
            float at = (float)i / steps * (way.Length - 1);
            Vector2 place = Vector2.Lerp(way[(int)at], way[(int)at + 1], at % 1);
            script.Add((step + i, new InputEvent(InputEventKind.PointerMove, place)));
        }

        script.Add((step + steps, new InputEvent(InputEventKind.PointerUp, way[^1])));
    }
}
