namespace Brightloom.Engine.Sound;

/// <summary>What one instrument plays.</summary>
public sealed record Track
{
    /// <summary>A name from "Instruments.json".</summary>
    public string Instrument { get; init; } = "";

    public float Volume { get; init; } = 1;

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan { get; init; }

    /// <summary>
    /// Signs between blanks, one for each step: "C4", "F#3" or "Bb5" begins a note, "C4+E4" several, "-" holds it, "." is a
    /// rest; "|" only helps the eye. In music that loops, a track shorter than the others is repeated.
    /// </summary>
    public string[] Notes { get; init; } = [];

    /// <summary>The notes with the place and length of each, in steps.</summary>
    internal (List<Note> Notes, int Steps) Read()
    {
        var notes = new List<Note>();
        int step = 0;
        int first = 0;
        foreach (string sign in Notes.SelectMany(line => line.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries)))
        {
            if (sign == "-")
            {
                for (int i = first; i < notes.Count; i++)
                {
                    notes[i] = notes[i] with { Steps = notes[i].Steps + 1 };
                }
            }
            else
            {
                first = notes.Count;
                if (sign != ".")
                {
                    notes.AddRange(sign.Split('+').Select(name => new Note(step, 1, Frequency(name))));
                }
            }

            step++;
        }

        return (notes, step);
    }

    private static float Frequency(string name)
    {
        ReadOnlySpan<char> octave = name.AsSpan(Math.Min(name.Length, 1)).TrimStart("#b");
        if (name is not [>= 'A' and <= 'G', ..] || octave.Length < name.Length - 2 || octave is not [>= '0' and <= '9'])
        {
            throw new FormatException($"\"{name}\" is no note: write a letter from A to G, # or b if needed, and an octave, as in F#4.");
        }

        int halfTone = "C D EF G A B".IndexOf(name[0]) + (name[1] switch { '#' => 1, 'b' => -1, _ => 0 });

        // A4 has 440 Hertz and stands nine half tones above C4.
        return 440 * MathF.Pow(2, (halfTone - 9 + ((octave[0] - '4') * 12)) / 12f);
    }

    internal readonly record struct Note(int Step, int Steps, float Frequency);
}
