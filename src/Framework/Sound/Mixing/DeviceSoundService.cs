/*
 * Turns sound requests into voices on the device and keeps their volume right while they play.
 * Play picks a bus by path, prepares an emitter, new or reused, and starts a voice for it; paths
 * under "Snapshots/" only switch a mix preset on. Each tick, Update first collects the emitters
 * whose voices have ended, then moves the buses towards their goals. Mutes, switches, snapshots
 * and the size of the crowd meet in MoveBuses, which passes a changed level on to the emitters of
 * that bus.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Sound;

namespace Brightloom.Framework.Sound.Mixing;

/// <summary>Plays on the sound device of the machine, with a bus for each folder of sounds.</summary>
[SoundService]
public sealed class DeviceSoundService : ISoundService, ISpecificSoundLoader
{
    private const string Snapshots = "Snapshots/";
    private const string Warnings = "Battle/Warnings/";

    // The same sound twice within this time is heard as one; crowds ask for hundreds.
    private const double Together = 0.03;

    // So many sounds of a fight are heard at full strength. More of them are each softer, and leave the music its place.
    private const float FullCrowd = 3.5f;

    private readonly MixBus battle = new("Battle", SoundGroup.Sounds, 0.3f);

    // Belongs to the battle, but no crowd softens what the player has to hear.
    private readonly MixBus warnings = new("Battle", SoundGroup.Sounds, 0.3f);
    private readonly MixBus ui = new("Ui", SoundGroup.Sounds, 0.3f);
    private readonly MixBus music = new("Music", SoundGroup.Music, 1.2f);
    private readonly MixBus[] buses;

    /// <summary>
    /// Holds only emitters that have begun, so their Voice isn't null here. Ended ones stay until
    /// the next Update.
    /// </summary>
    private readonly List<Emitter> activeEmitters = [];
    private readonly Stack<Emitter> spareEmitters = [];
    private readonly HashSet<string> activeSnapshots = [];
    /// <summary>
    /// By path, the unscaled time at which a voice last started; CanPlay compares against it.
    /// </summary>
    private readonly Dictionary<string, double> begun = [];
    private readonly HashSet<SoundGroup> silent = [];
    private readonly GameLoop loop;
    private readonly ISoundDevice device;
    private readonly SoundMix mix;
    private readonly SoundListener listener;
    private readonly int maxInstances;
    private Rng chance = new(1);
    private bool isMuted;

    public DeviceSoundService(GameLoop loop, ISoundsConfig config, SoundMix mix, SoundListener listener)
    {
        maxInstances = config.MaxInstances > 0
            ? config.MaxInstances
            : throw new ArgumentException($"The configuration \"sounds\" allows {config.MaxInstances} sounds at once; give MaxInstances more than 0.");
        this.loop = loop;
        this.mix = mix;
        this.listener = listener;
        device = loop.Platform.Sound;
        buses = [battle, warnings, ui, music];
        loop.Ticking += Update;
    }

    public ISpecificSoundLoader SoundLoader => this;

    void ISpecificSoundLoader.Load(string group) => device.Load(group);

    void ISpecificSoundLoader.Unload(string group) => device.Unload(group);

    public bool CanPlay(SoundConfig config)
    {
        // A sound begun at 10.00 is refused at 10.02 and allowed again at 10.04. Unscaled time
        // keeps the gap the same when the game slows down.
        if (begun.TryGetValue(config.Path, out double time) && loop.Clock.UnscaledNow - time < Together)
        {
            return false;
        }

        for (int i = 0; i < config.Parameters.Count; i++)
        {
            if (config.Parameters[i].Name == SoundConfig.Limit)
            {
                // With a limit of 3, two playing voices allow another and three don't.
                return CountOf(config.Path) < config.Parameters[i].Value;
            }
        }

        return true;
    }

    public void ApplySettings(SoundGroup group, bool enabled)
    {
        _ = enabled ? silent.Remove(group) : silent.Add(group);
        // An endless time gives MoveTo an endless step, so the buses jump to their goals instead
        // of gliding.
        MoveBuses(float.PositiveInfinity);
    }

    public void Play(SoundConfig config)
    {
        if (config.Path.StartsWith(Snapshots, StringComparison.Ordinal))
        {
            BeginSnapshot(config.Path[Snapshots.Length..]);
            return;
        }

        // Music and warnings always find a place: without them a crowd would be missed less.
        MixBus bus = BusOf(config.Path);
        // At the cap, battle and interface sounds are dropped. Music and warnings still enter, so
        // the list can grow beyond maxInstances.
        if (activeEmitters.Count >= maxInstances && bus != music && bus != warnings)
        {
            return;
        }

        Emitter emitter = spareEmitters.TryPop(out Emitter? spare) ? spare : new Emitter(listener);
        emitter.Prepare(config, bus);
        // A pitch of 1 with a spread of 0.05 ends up between 0.95 and 1.05.
        float pitch = emitter.Pitch * (1 + chance.NextFloat(-emitter.Spread, emitter.Spread));
        // Starts at volume 0; Begin then sets the real volume, pan and pause state. Without a
        // voice nothing is recorded, so the next try isn't held back by the time check.
        if (device.Play(config.Path, 0, pitch, loop: bus == music) is { } voice)
        {
            emitter.Begin(voice);
            activeEmitters.Add(emitter);
            begun[config.Path] = loop.Clock.UnscaledNow;
        }
    }

    public void Resume(SoundConfig config) => SetPaused(config, false);

    public void Pause(SoundConfig config) => SetPaused(config, true);

    public void ResumeAll() => PauseBattle(false);

    public void PauseAll() => PauseBattle(true);

    public void Stop(SoundConfig config)
    {
        if (config.Path.StartsWith(Snapshots, StringComparison.Ordinal))
        {
            activeSnapshots.Remove(config.Path[Snapshots.Length..]);
        }

        // The emitters stay in the list while their voices fade; Update takes them out once they
        // have ended.
        foreach (Emitter emitter in activeEmitters)
        {
            if (emitter.Path == config.Path)
            {
                emitter.Stop();
            }
        }
    }

    public void StopAll()
    {
        activeSnapshots.Clear();
        activeEmitters.ForEach(emitter => emitter.Stop());
    }

    public void Mute() => SetMuted(true);

    public void Unmute() => SetMuted(false);

    public void ApplyParameter(ISoundParameter parameter)
    {
        if (parameter is GlobalSoundParameter global)
        {
            // "Battle" names two buses, so it turns warnings up and down too. Only Wanted changes
            // here; the level follows in the next Update.
            MixBus[] part = Array.FindAll(buses, bus => bus.Name == global.Name);
            Array.ForEach(part, bus => bus.Wanted = global.Value);
            if (part.Length == 0)
            {
                Log.Warning($"There is no part of the mix called {global.Name}.");
            }
        }

        // Each emitter ignores what isn't bound to its own path, so a global parameter passes
        // through without effect.
        activeEmitters.ForEach(emitter => emitter.Apply(parameter));
    }

    private MixBus BusOf(string path) =>
        SoundLibrary.IsMusic(path) ? music
        : path.StartsWith(Warnings, StringComparison.Ordinal) ? warnings
        : path.StartsWith("Battle/", StringComparison.Ordinal) ? battle : ui;

    private int CountOf(string path)
    {
        int count = 0;
        foreach (Emitter emitter in activeEmitters)
        {
            // A voice may have ended since the last tick while its emitter is still listed, so
            // only playing ones count towards the limit.
            count += emitter.Path == path && emitter.Voice!.IsPlaying ? 1 : 0;
        }

        return count;
    }

    private int CountOf(MixBus bus)
    {
        int count = 0;
        foreach (Emitter emitter in activeEmitters)
        {
            count += emitter.Bus == bus ? 1 : 0;
        }

        return count;
    }

    private void BeginSnapshot(string name)
    {
        // Only known names get in, because MoveBuses looks each active snapshot up without
        // checking.
        if (mix.Snapshots.ContainsKey(name))
        {
            activeSnapshots.Add(name);
        }
        else
        {
            Log.Warning($"SoundMix.json has no snapshot {name}.");
        }
    }

    private void SetPaused(SoundConfig config, bool isPaused)
    {
        foreach (Emitter emitter in activeEmitters)
        {
            if (emitter.Path == config.Path)
            {
                emitter.IsPaused = isPaused;
                emitter.Update();
            }
        }
    }

    private void PauseBattle(bool isPaused)
    {
        // This sets the buses and leaves each emitter's own flag alone, so a sound paused by Pause
        // stays paused after ResumeAll.
        battle.IsPaused = warnings.IsPaused = isPaused;
        activeEmitters.ForEach(emitter => emitter.Update());
    }

    private void SetMuted(bool isMuted)
    {
        this.isMuted = isMuted;
        MoveBuses(float.PositiveInfinity);
    }

    private void Update(FrameClock clock)
    {
        // Goes backwards so that RemoveAt doesn't shift emitters still to be checked. It runs
        // before MoveBuses, so ended sounds no longer count as part of the crowd.
        for (int i = activeEmitters.Count - 1; i >= 0; i--)
        {
            if (!activeEmitters[i].Voice!.IsPlaying)
            {
                spareEmitters.Push(activeEmitters[i]);
                activeEmitters.RemoveAt(i);
            }
        }

        MoveBuses(clock.UnscaledDelta);
    }

    /// <summary>Snapshots and parameters turn a bus up and down gently, the player's switches at once.</summary>
    private void MoveBuses(float seconds)
    {
        foreach (MixBus bus in buses)
        {
            float goal = isMuted || silent.Contains(bus.Group) ? 0 : bus.Wanted;
            foreach (string snapshot in activeSnapshots)
            {
                // Snapshots multiply: a wanted 0.8 under one of 0.5 gives 0.4. A bus that a
                // snapshot doesn't name keeps its goal.
                goal *= mix.Snapshots[snapshot].GetValueOrDefault(bus.Name, 1);
            }

            // With 14 battle sounds this is the root of 3.5 / 14, so each plays at half strength.
            // Up to three stay at 1; with none the division gives infinity, which Min also turns
            // into 1.
            goal *= bus == battle ? MathF.Min(1, MathF.Sqrt(FullCrowd / CountOf(bus))) : 1;
            if (bus.MoveTo(goal, seconds))
            {
                foreach (Emitter emitter in activeEmitters)
                {
                    if (emitter.Bus == bus)
                    {
                        emitter.Update();
                    }
                }
            }
        }
    }
}
