/*
 * Times three parts of the work with sounds: requesting them, stepping the game that has them, and
 * mixing them. Run joins a headless game loop, a mixer and the sound service, and all three
 * timings share them, so requests from one call are still there for the next. Here the benchmark
 * itself calls Fill, in place of a sound device.
 */
using Brightloom.Bench.Harness;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Sound;
using Brightloom.Framework.Sound;
using Brightloom.Framework.Sound.Mixing;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Bench;

/// <summary>What the sounds of a crowd cost the game, and the thread of the sound device.</summary>
internal static class SoundsBench
{
    private const int Hits = 500;

    public static void Run(BenchTable table)
    {
        var resources = new ResourceFiles(ResourceFiles.FindFolder());
        var library = new SoundLibrary(resources);
        // Loaded before any timing, so that reading files doesn't count.
        library.LoadAll();
        var mixer = new Mixer(library);
        var loop = new GameLoop(Platform.Headless() with { Sound = mixer });
        var provider = new SoundServiceProvider(new SoundLoader());
        provider.RegisterService(new DeviceSoundService(loop, new SoundsConfig(), new SoundMix(resources), new SoundListener()));
        var sound = new Sound(new SoundLoader(), provider, new SoundsConfig(), loop.Preferences);
        Dictionary<string, SoundSettings> sounds = new SoundTable(resources).Sounds;
        SoundConfig hit = sounds["enemy_hit"].ToConfig();

        // The cast drops a fraction of a sample before doubling, which keeps the length even.
        float[] heard = new float[(int)(Recording.Rate * FrameClock.StepSeconds) * 2];
        void Request()
        {
            for (int i = 0; i < Hits; i++)
            {
                sound.Play(hit);
            }
        }

        table.Timed($"{Hits} hits requested in a frame", Request, 0.05);
        table.Timed(
            "a step of the game with them",
            () =>
            {
                // The step comes before the requests, so it meets those that the call before has
                // left.
                loop.Step();
                Request();
            },
            0.1);

        // Converted once out here, so the timing below covers only playing and mixing.
        SoundConfig[] all = [.. sounds.Values.Select(settings => settings.ToConfig())];
        table.Timed(
            $"all {all.Length} sounds at once, mixed for a frame",
            () =>
            {
                loop.Step();
                Array.ForEach(all, sound.Play);
                mixer.Fill(heard);
            },
            1);
    }
}
