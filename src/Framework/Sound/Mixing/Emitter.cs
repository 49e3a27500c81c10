using Brightloom.Engine.Sound;

namespace Brightloom.Framework.Sound.Mixing;

/// <summary>
/// A sound that is playing, with what its config and later parameters say about it. When it is over, the next one is
/// played by the same emitter.
/// </summary>
internal sealed class Emitter(SoundListener listener)
{
    private const float QuickFade = 0.03f;

    private float volume;
    private float pan;
    private bool fadesOut;

    public string Path { get; private set; } = "";

    public MixBus Bus { get; private set; } = null!;

    /// <summary>Null until it begins.</summary>
    public IVoice? Voice { get; private set; }

    public float Pitch { get; private set; }

    /// <summary>How far the pitch may be off by chance.</summary>
    public float Spread { get; private set; }

    /// <summary>For itself; its bus may be paused as well.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Takes over what the config says; <see cref="Begin"/> makes it heard.</summary>
    public void Prepare(SoundConfig config, MixBus bus)
    {
        (Path, Bus, Voice) = (config.Path, bus, null);
        (volume, pan, Pitch, Spread) = (1, 0, 1, 0);
        fadesOut = IsPaused = false;
        for (int i = 0; i < config.Parameters.Count; i++)
        {
            Apply(config.Parameters[i]);
        }

        foreach (SpecialSoundParameter parameter in config.SpecialParameters)
        {
            Apply(parameter);
        }
    }

    public void Begin(IVoice voice)
    {
        Voice = voice;
        Update();
    }

    public void Apply(ISoundParameter parameter)
    {
        if (parameter is not IBoundSoundParameter { BoundTo: var path } || path != Path)
        {
            return;
        }

        switch (parameter)
        {
            case SpecificSoundParameter { Name: SoundConfig.Limit }:
                break;
            case SpecificSoundParameter { Name: SoundConfig.FadeOut, Value: var value }:
                fadesOut = value == 1;
                break;
            case SpecificSoundParameter { Name: "volume", Value: var value }:
                volume = value;
                break;
            case SpecificSoundParameter { Name: "pitch", Value: var value }:
                Pitch = value;
                break;
            case SpecificSoundParameter { Name: "spread", Value: var value }:
                Spread = value;
                break;
            case PositionSoundParameter { Value: var place }:
                pan = listener.PanOf(place);
                break;
            default:
                Log.Error($"Unknown parameter: {parameter.Id} ({parameter.GetType().Name})");
                break;
        }

        Update();
    }

    /// <summary>Makes all that changed heard.</summary>
    public void Update()
    {
        if (Voice is null)
        {
            return;
        }

        Voice.Volume = volume * Bus.Level;
        Voice.Pan = pan;
        if (IsPaused || Bus.IsPaused)
        {
            Voice.Pause();
        }
        else
        {
            Voice.Resume();
        }
    }

    public void Stop() => Voice?.Stop(fadesOut ? Bus.FadeOutSeconds : QuickFade);
}
