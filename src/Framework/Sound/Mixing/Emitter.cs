using Brightloom.Engine;
using Brightloom.Engine.Sound;
using Brightloom.Framework.Sound.Parameters;

namespace Brightloom.Framework.Sound.Mixing;

/// <summary>A sound that is playing, with what its config and later parameters say about it.</summary>
internal sealed class Emitter(SoundConfig config, MixBus bus, SoundListener listener)
{
    private const float QuickFade = 0.03f;

    private float volume = 1;
    private float pan;
    private bool fadesOut;

    public string Path => config.Path;

    public MixBus Bus => bus;

    /// <summary>Null until it begins.</summary>
    public IVoice? Voice { get; private set; }

    public float Pitch { get; private set; } = 1;

    /// <summary>How far the pitch may be off by chance.</summary>
    public float Spread { get; private set; }

    /// <summary>For itself; its bus may be paused as well.</summary>
    public bool IsPaused { get; set; }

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

        Voice.Volume = volume * bus.Level;
        Voice.Pan = pan;
        if (IsPaused || bus.IsPaused)
        {
            Voice.Pause();
        }
        else
        {
            Voice.Resume();
        }
    }

    public void Stop() => Voice?.Stop(fadesOut ? bus.FadeOutSeconds : QuickFade);
}
