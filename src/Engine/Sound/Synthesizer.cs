using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Sound;

/// <summary>Plays a <see cref="Score"/> into a <see cref="Recording"/>. The same score always gives the same sound.</summary>
public static class Synthesizer
{
    // What is softer than this at the end of an effect isn't worth a voice.
    private const float Unheard = 0.0003f;

    public static Recording Play(Score score, IReadOnlyDictionary<string, Instrument> instruments)
    {
        float[] samples = Sum(score, instruments);
        if (score.Room > 0)
        {
            RoomEcho.Add(samples, score.Room, score.Loops);
        }

        float loudest = samples.Max(MathF.Abs);
        float factor = loudest > 0 ? Math.Clamp(score.Volume, 0, 1) / loudest : 0;
        for (int i = 0; i < samples.Length; i++)
        {
            samples[i] *= factor;
        }

        int end = score.Loops ? samples.Length : Array.FindLastIndex(samples, sample => MathF.Abs(sample) > Unheard) + 1;
        return new Recording(Array.ConvertAll(samples[..(end + (end % 2))], sample => (short)MathF.Round(sample * Recording.Loudest)));
    }

    private static float[] Sum(Score score, IReadOnlyDictionary<string, Instrument> instruments)
    {
        var tracks = score.Tracks.Select(track => (Track: track, Instrument: Find(track.Instrument), Played: track.Read())).ToArray();
        int steps = tracks.Select(track => track.Played.Steps).DefaultIfEmpty().Max();
        if (steps == 0)
        {
            throw new FormatException("There is no note to play.");
        }

        float ringing = score.Loops ? 0 : tracks.Max(track => track.Instrument.Ringing) + (score.Room > 0 ? RoomEcho.Tail : 0);
        float[] samples = new float[(int)(((steps * score.Step) + ringing) * Recording.Rate) * 2];
        var rng = new Rng(1);
        foreach ((Track track, Instrument instrument, (List<Track.Note> notes, int trackSteps)) in tracks)
        {
            // Music repeats its notes a lot; each is sounded once.
            var sounded = new Dictionary<(float Frequency, int Steps), float[]>();
            int repeated = score.Loops ? steps : trackSteps;
            for (int start = 0; start < repeated; start += trackSteps)
            {
                foreach (Track.Note note in notes.Where(note => start + note.Step < steps))
                {
                    if (!sounded.TryGetValue((note.Frequency, note.Steps), out float[]? sound))
                    {
                        sound = NotePlayer.Play(instrument, note.Frequency, note.Steps * score.Step, ref rng);
                        sounded.Add((note.Frequency, note.Steps), sound);
                    }

                    // A hand is never quite even.
                    float strength = track.Volume * rng.NextFloat(0.85f, 1);
                    Add(sound, strength, track.Pan, samples, (int)((start + note.Step) * score.Step * Recording.Rate));
                }
            }
        }

        return samples;

        Instrument Find(string name) => instruments.TryGetValue(name, out Instrument? found)
            ? found
            : throw new FormatException($"There is no instrument \"{name}\", only: {string.Join(", ", instruments.Keys)}.");
    }

    /// <summary>What goes past the end of a loop rings at its beginning.</summary>
    private static void Add(float[] sound, float strength, float pan, float[] into, int at)
    {
        // Equal power: a sound at the side is as loud as one in the middle.
        (float right, float left) = MathF.SinCos((pan + 1) * MathF.PI / 4);
        left *= strength;
        right *= strength;
        int place = at * 2;
        foreach (float sample in sound)
        {
            if (place >= into.Length)
            {
                place = 0;
            }

            into[place++] += sample * left;
            into[place++] += sample * right;
        }
    }
}
