using Brightloom.Framework.UI;
using Keystave.Injection;

namespace Brightloom.Vantra.Audio;

/// <summary>On a button: a click is heard.</summary>
public sealed class TapButton : Component
{
    /// <summary>What is heard instead of "tap".</summary>
    public string? OverrideSound { get; set; }

    /// <summary>Null on the notice that the game can't start, which has no services.</summary>
    [Inject]
    private ISoundProvider? Sounds { get; set; }

    protected override void OnStart() =>
        ((Button)Object).Clicked += () => Sounds?.TryPlaySound(string.IsNullOrEmpty(OverrideSound) ? "tap" : OverrideSound);
}

/// <summary>On a toggle: on and off sound different.</summary>
public sealed class ToggleSound(string onSound, string offSound) : Component
{
    /// <summary>Null on the notice that the game can't start, which has no services.</summary>
    [Inject]
    private ISoundProvider? Sounds { get; set; }

    protected override void OnCreated() => ((Toggle)Object).Changed += isOn => Sounds?.TryPlaySound(isOn ? onSound : offSound);
}

/// <summary>Lets an object be heard when it appears.</summary>
public sealed class PlaySoundOnStart(string sound) : Component
{
    [Inject]
    private ISoundProvider Sounds { get; set; } = null!;

    protected override void OnStart() => Sounds.TryPlaySound(sound);
}

/// <summary>In a window: it is heard when it begins to close.</summary>
public sealed class PlaySoundOnWindowClose(string sound) : Component
{
    [Inject]
    private ISoundProvider Sounds { get; set; } = null!;

    protected override void OnStart()
    {
        if (Object.FindAbove<Window>() is { } window)
        {
            window.Closing += () => Sounds.TryPlaySound(sound);
        }
    }
}

/// <summary>In a window: a sound, such as its music, ends with it.</summary>
public sealed class StopOnWindowClosing(string sound) : Component
{
    [Inject]
    private ISoundProvider Sounds { get; set; } = null!;

    protected override void OnStart()
    {
        if (Object.FindAbove<Window>() is { } window)
        {
            window.Closing += () => Sounds.TryStopSound(sound);
        }
    }
}
