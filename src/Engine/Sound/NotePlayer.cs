using System.Numerics;
using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Sound;

/// <summary>Lets an <see cref="Instrument"/> sound a single note.</summary>
internal static class NotePlayer
{
    // Slides and the pitch of a rustle change in small steps of this many moments.
    private const int Stride = 32;

    // "Can't be heard any more" is a thousandth of the start.
    private const float Unheard = 0.001f;

    /// <param name="held">Seconds until the note ends.</param>
    public static float[] Play(Instrument instrument, float frequency, float held, ref Rng rng)
    {
        float seconds = instrument.Release > 0 ? held + instrument.Release : Math.Max(held, instrument.Ringing);
        float[] note = new float[(int)(seconds * Recording.Rate)];
        foreach (Tone tone in instrument.Tones)
        {
            AddTone(tone, instrument, frequency * tone.Ratio, note);
        }

        if (instrument.Rustle is { } rustle)
        {
            AddRustle(rustle, note, ref rng);
        }

        Shape(note, instrument, held);
        return note;
    }

    private static void AddTone(Tone tone, Instrument instrument, float frequency, float[] note)
    {
        int length = tone.Fade > 0 ? Math.Min(note.Length, (int)(tone.Fade * Recording.Rate)) : note.Length;
        float fade = tone.Fade > 0 ? MathF.Pow(Unheard, 1 / (tone.Fade * Recording.Rate)) : 1;

        // A pointer that turns with the tone and shrinks as it fades; its height is what is heard.
        Complex pointer = tone.Level;
        Complex turn = default;
        for (int i = 0; i < length; i++)
        {
            if (i % Stride == 0)
            {
                float bend = instrument.Bend * Math.Max(0, 1 - (i / (instrument.BendTime * Recording.Rate)));
                float bent = frequency * MathF.Pow(2, bend / 12);
                turn = bent < Recording.Rate * 0.45f ? Complex.FromPolarCoordinates(fade, Math.Tau * bent / Recording.Rate) : 0;
            }

            pointer *= turn;
            note[i] += (float)pointer.Imaginary;
        }
    }

    /// <summary>White noise through a filter that lets one pitch pass.</summary>
    private static void AddRustle(Rustle rustle, float[] note, ref Rng rng)
    {
        int length = Math.Min(note.Length, (int)(rustle.Fade * Recording.Rate));
        float fade = MathF.Pow(Unheard, 1f / length);
        float level = rustle.Level;
        float low = 0;
        float band = 0;
        float pitch = 0;
        for (int i = 0; i < length; i++)
        {
            if (i % Stride == 0)
            {
                float hertz = rustle.From * MathF.Pow(rustle.To / rustle.From, i / (float)length);
                pitch = 2 * MathF.Sin(MathF.PI * Math.Min(hertz, 7000) / Recording.Rate);
            }

            low += pitch * band;
            band += pitch * (rng.NextFloat(-1, 1) - low - (rustle.Width * band));
            note[i] += band * level;
            level *= fade;
        }
    }

    private static void Shape(float[] note, Instrument instrument, float held)
    {
        int attack = Math.Min(note.Length, (int)(instrument.Attack * Recording.Rate));
        for (int i = 0; i < attack; i++)
        {
            note[i] *= i / (float)attack;
        }

        // The last moments always fall to nothing: a sound that is cut off clicks.
        float release = Math.Max(instrument.Release, 0.005f);
        int from = instrument.Release > 0 ? (int)(held * Recording.Rate) : note.Length - (int)(release * Recording.Rate);
        for (int i = Math.Max(from, 0); i < note.Length; i++)
        {
            float left = (note.Length - i) / (float)(note.Length - from);
            note[i] *= left * left;
        }
    }
}
