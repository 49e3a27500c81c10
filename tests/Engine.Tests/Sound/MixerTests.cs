/*
 * Checks what the mixer puts out for sounds that play, loop, pause, fade, crowd each other or are
 * missing. The constructor writes small scores into a temporary folder, from which the library
 * makes the recordings. No sound device is involved: time passes only when Hear or Fill asks the
 * mixer for samples, so each such call moves all voices on. Most tests call LoadAll first, so that
 * the sounds are ready before they are played.
 */
using Brightloom.Engine.Resources;
using Brightloom.Engine.Sound;

namespace Brightloom.Engine.Tests.Sound;

public sealed class MixerTests : IDisposable
{
    private readonly TestFolder folder = new();
    private readonly SoundLibrary library;
    private readonly Mixer mixer;

    public MixerTests()
    {
        Write("Instruments", """{ "pipe": { "tones": [{ "ratio": 1, "level": 1, "fade": 0 }], "release": 0.01 } }""");
        // One note of half a second and the pipe's release of 0.01 make about 0.51 seconds. The
        // pipe doesn't fade, so the level stays near 0.7 until then.
        Write("beep", """{ "volume": 0.7, "step": 0.5, "tracks": [{ "instrument": "pipe", "notes": ["A4"] }] }""");
        Write("hum", """{ "volume": 0.7, "step": 0.5, "loops": true, "tracks": [{ "instrument": "pipe", "notes": ["A4"] }] }""");
        Write("torn", """{ "tracks": [{ "instrument": "harp", "notes": ["A4"] }] }""");
        library = new SoundLibrary(new ResourceFiles(folder.Path));
        mixer = new Mixer(library);
    }

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_sound_is_heard_until_it_ends_and_a_loop_until_it_is_stopped()
    {
        library.LoadAll();
        IVoice beep = mixer.Play("beep")!;
        IVoice hum = mixer.Play("hum", loop: true)!;

        Assert.Equal((true, true), (beep.IsPlaying, hum.IsPlaying));
        Hear(0.6f);
        Assert.Equal((false, true), (beep.IsPlaying, hum.IsPlaying));
        Hear(5);
        Assert.True(Hear(0.5f) > 0.6f);

        // A stopped voice no longer counts as playing, though its fade can still be heard: after
        // 0.1 of 0.5 seconds there is sound left, after 0.6 there is none.
        hum.Stop(0.5f);
        Assert.False(hum.IsPlaying);
        Assert.InRange(Hear(0.1f), 0.05f, 0.7f);
        Hear(0.5f);
        Assert.Equal(0, Hear(0.1f));
    }

    [Fact]
    public void A_paused_sound_goes_on_where_it_stood()
    {
        library.LoadAll();
        IVoice beep = mixer.Play("beep")!;
        Hear(0.3f);
        beep.Pause();
        // This stretch isn't checked, as the sound may still be fading out. Only afterwards must
        // there be silence.
        Hear(0.1f);
        Assert.Equal(0, Hear(2));
        Assert.True(beep.IsPlaying);

        beep.Resume();
        Assert.True(Hear(0.1f) > 0.6f);
        // The pause doesn't count: 0.3 seconds before it and 0.3 after it exceed the 0.51 of the
        // beep.
        Hear(0.2f);
        Assert.False(beep.IsPlaying);
    }

    [Fact]
    public void Pitch_and_pan_reach_the_ear()
    {
        library.LoadAll();
        IVoice fast = mixer.Play("beep", pitch: 2)!;
        fast.Pan = -1;

        float[] output = Fill(0.1f);
        // The samples of the two channels alternate. With Pan at -1 only the even ones may carry
        // sound.
        Assert.True(output.Where((_, i) => i % 2 == 0).Max(MathF.Abs) > 0.6f);
        Assert.True(output.Where((_, i) => i % 2 == 1).Max(MathF.Abs) < 0.001f);
        // Twice the pitch halves the length to about 0.26 seconds, which 0.1 and 0.2 together
        // exceed.
        Hear(0.2f);
        Assert.False(fast.IsPlaying);
    }

    [Fact]
    public void Hundreds_of_sounds_in_a_frame_neither_clip_nor_silence_the_music()
    {
        library.LoadAll();
        IVoice music = mixer.Play("hum", loop: true)!;
        float loudest = 0;
        for (int frame = 0; frame < 60; frame++)
        {
            for (int i = 0; i < 300; i++)
            {
                // The pitches run from 1 to 1.299, so the 300 beeps of a frame are not copies of
                // one wave.
                mixer.Play("beep", pitch: 1 + (i * 0.001f));
            }

            loudest = Math.Max(loudest, Hear(1 / 60f));
        }

        // The upper bound keeps the sum below full level 1, the lower one shows that the crowd
        // isn't simply turned down to nothing.
        Assert.InRange(loudest, 0.5f, 0.89f);
        Assert.True(music.IsPlaying);
    }

    [Fact]
    public void A_sound_is_made_when_it_is_needed()
    {
        IVoice hum = mixer.Play("hum", loop: true)!;
        // LoadAll wasn't called, so the loop is silent at first and joins in once its recording is
        // made. The condition itself keeps the mixer running.
        Assert.True(SpinWait.SpinUntil(() => Hear(0.01f) > 0.6f, TimeSpan.FromSeconds(30)));

        mixer.Unload("hum");
        Hear(0.1f);
        Assert.False(hum.IsPlaying);
    }

    [Fact]
    public void An_effect_that_comes_too_late_is_left_out()
    {
        library.LoadAll();
        IVoice beep = mixer.Play("beep")!;

        // It is as silent as while another thread still makes it.
        mixer.Unload("beep");

        // A loop waits for its recording, but a beep that isn't ready in time is given up, since
        // it would no longer fit the moment.
        Hear(0.5f);
        Assert.False(beep.IsPlaying);
    }

    [Fact]
    public void Who_stops_a_sound_stops_no_other_that_began_with_it()
    {
        library.LoadAll();
        IVoice first = mixer.Play("beep")!;
        IVoice second = mixer.Play("beep")!;

        first.Stop();
        Assert.True(second.IsPlaying);
    }

    [Fact]
    public void A_sound_that_its_score_has_silenced_ends_at_once()
    {
        Write("mute", """{ "volume": 0, "tracks": [{ "instrument": "pipe", "notes": ["A4"] }] }""");
        var silenced = new SoundLibrary(new ResourceFiles(folder.Path));
        silenced.LoadAll();
        var quiet = new Mixer(silenced);
        IVoice mute = quiet.Play("mute")!;

        quiet.Fill(new float[200]);
        Assert.False(mute.IsPlaying);
    }

    [Theory]
    [InlineData("Beep", "none of this name")]
    [InlineData("torn", "no instrument \"harp\"")]
    public void What_can_not_be_played_is_silent_and_said_once(string name, string reason)
    {
        library.LoadAll();
        // Opened after LoadAll, so it counts only what the two calls of Play report.
        using var log = new LogLines();

        Assert.Null(mixer.Play(name));
        Assert.Null(mixer.Play(name));
        Assert.Contains(reason, Assert.Single(log.With($"\"{name}\"")));
    }

    private void Write(string name, string text) => folder.Write($"Sounds/{name}.json", text);

    private float Hear(float seconds) => Fill(seconds).Max(MathF.Abs);

    private float[] Fill(float seconds)
    {
        // The doubling comes after the rounding, so the length is always a whole number of stereo
        // frames.
        float[] output = new float[(int)(seconds * Recording.Rate) * 2];
        mixer.Fill(output);
        return output;
    }
}
