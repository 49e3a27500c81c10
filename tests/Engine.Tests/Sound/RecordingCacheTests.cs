/*
 * Checks that recordings are kept in the cache folder and used again while their score stays the
 * same. Each Play builds a new library and mixer over the same folders, so only the cache file can
 * carry anything from one run to the next.
 */
using Brightloom.Engine.Resources;
using Brightloom.Engine.Sound;

namespace Brightloom.Engine.Tests.Sound;

public class RecordingCacheTests
{
    [Fact]
    public void A_recording_is_kept_until_its_score_changes()
    {
        using var resources = new TestFolder();
        CacheFolder cache = resources.Cache;
        Write("Instruments", """{ "string": { "tones": [{ "ratio": 1, "level": 1, "fade": 0.5 }] } }""");
        WriteBeep("A4");
        float[] made = Play();
        Assert.Equal(made[1000], Play()[1000], 0.0001f);

        // Silence in its place shows that it is really taken from there.
        string file = Path.Combine(cache.Path, "sounds", "beep.pcm");
        byte[] kept = File.ReadAllBytes(file);
        // The first 32 bytes stay as they are and the file is still accepted. The rest becomes
        // zero, so silence can only come from the file.
        File.WriteAllBytes(file, [.. kept[..32], .. new byte[kept.Length - 32]]);
        Assert.Equal(0, Play().Max());

        // The changed note must make the silent file invalid, so the sound is made anew.
        WriteBeep("A5");
        Assert.True(Play().Max() > 0.1f);

        // A file that can't be read costs time, not the sound.
        using (new FileStream(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.True(Play().Max() > 0.1f);
        }

        void Write(string name, string text) => resources.Write($"Sounds/{name}.json", text);

        void WriteBeep(string note) => Write("beep", $$"""{ "tracks": [{ "instrument": "string", "notes": ["{{note}}"] }] }""");

        float[] Play()
        {
            var library = new SoundLibrary(new ResourceFiles(resources.Path), cache);
            library.LoadAll();
            float[] heard = new float[20000];
            var mixer = new Mixer(library);
            mixer.Play("beep");
            mixer.Fill(heard);
            return heard;
        }
    }
}
