/*
 * Checks the synthesizer that turns a score into samples: pitch, rhythm, loops and the errors for
 * misspelt notes. Scores are built in code and use two instruments, a string that fades and a pipe
 * that holds its level. Play scales the samples to floats, and LoudestWithin measures the peak in
 * a stretch of them.
 */
using Brightloom.Engine.Sound;

namespace Brightloom.Engine.Tests.Sound;

public class SynthesizerTests
{
    private static readonly Dictionary<string, Instrument> Instruments = new()
    {
        ["string"] = new Instrument { Tones = [new Tone(1, 1, 0.5f)] },
        ["pipe"] = new Instrument { Tones = [new Tone(1, 1, 0)], Release = 0.01f },
    };

    [Theory]
    [InlineData("A4", 440)]
    [InlineData("C4", 261.63f)]
    [InlineData("F#3", 185)]
    [InlineData("Bb5", 932.33f)]
    [InlineData("Cb4", 246.94f)]
    public void A_note_has_its_pitch(string note, float hertz)
    {
        // The note lasts one second, so the number of its waves is its pitch in hertz. Cb4 lies
        // below C4, at 246.94.
        float[] sound = Play(new Score { Step = 1, Tracks = [new Track { Instrument = "pipe", Notes = [note] }] });

        // Each wave crosses zero upwards once.
        int waves = Enumerable.Range(1, Recording.Rate - 1).Count(i => sound[(i * 2) - 2] < 0 && sound[i * 2] >= 0);
        Assert.Equal(hertz, waves, 1.5f);
    }

    [Fact]
    public void Notes_begin_are_held_and_rest_by_their_signs()
    {
        // The notes fill five steps: A4 begins, "-" holds it, "." rests, A5 and E5 sound together,
        // and the second entry adds a rest. The sign "|" takes no time.
        float[] sound = Play(new Score
        {
            Step = 0.1f,
            Volume = 0.7f,
            Tracks = [new Track { Instrument = "pipe", Notes = ["A4 - | . A5+E5", "."] }],
        });

        // Each window runs from 0.02 to 0.09 within its step, past the 0.01 seconds for which the
        // pipe rings into the next one.
        bool[] heard = [.. Enumerable.Range(0, 5).Select(step => LoudestWithin(sound, (step * 0.1f) + 0.02f, 0.07f) > 0.1f)];
        Assert.Equal([true, true, false, true, false], heard);
        // The peak is the volume of the score, even though two notes sound at once.
        Assert.Equal(0.7f, sound.Max(MathF.Abs), 0.001f);
    }

    [Fact]
    public void A_loop_rings_on_from_its_end_into_its_beginning()
    {
        var score = new Score { Step = 0.2f, Tracks = [new Track { Instrument = "string", Notes = [". A4"] }] };

        Assert.Equal(0, LoudestWithin(Play(score), 0, 0.1f));
        // A loop is exactly two steps of 0.2 seconds long. What the string still rings after that
        // is laid over the beginning, where the plain version has its rest.
        float[] loop = Play(score with { Loops = true });
        Assert.Equal(0.4f, loop.Length / 2f / Recording.Rate, 0.001f);
        Assert.True(LoudestWithin(loop, 0, 0.1f) > 0.01f);
    }

    [Theory]
    [InlineData("H4", "H4")]
    [InlineData("C", "C")]
    [InlineData("C4++E4", "\"\"")]
    [InlineData("C44", "C44")]
    [InlineData("", "no note to play")]
    public void A_misspelt_note_is_named(string notes, string named) =>
        Assert.Contains(named, Assert.Throws<FormatException>(() => Play(new Score { Tracks = [new Track { Instrument = "pipe", Notes = [notes] }] })).Message);

    private static float[] Play(Score score) =>
        Array.ConvertAll(Synthesizer.Play(score, Instruments).Samples, sample => sample / Recording.Loudest);

    /// <summary>
    /// Both times are in seconds. A stretch past the end of the sound counts as 0, where Max alone
    /// would throw on an empty sequence.
    /// </summary>
    private static float LoudestWithin(float[] sound, float from, float seconds) =>
        sound.Skip((int)(from * Recording.Rate) * 2).Take((int)(seconds * Recording.Rate) * 2).DefaultIfEmpty().Max(MathF.Abs);
}
