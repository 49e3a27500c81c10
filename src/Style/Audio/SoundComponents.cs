using Brightloom.Framework.Sound;
using Brightloom.Framework.UI;
using Keystave.Injection;

namespace Brightloom.Vantra.Style.Audio;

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

/// <summary>Changes the mix when an object appears.</summary>
public sealed class SetGlobalParameterOnStart(GlobalSoundParameter parameter) : Component
{
    [Inject]
    private ISoundParameterApplier Mix { get; set; } = null!;

    protected override void OnStart() => Mix.ApplyParameter(parameter);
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

/// <summary>Lets an animation be heard, but only for those of its parts that are shown.</summary>
public sealed class AnimationSound(SceneObject targetObject, string sound) : Component
{
    [Inject]
    private ISoundProvider Sounds { get; set; } = null!;

    /// <param name="targetPath">Names from the target object down to the part: "Lid/Lock".</param>
    public void PlaySoundWithTarget(string targetPath)
    {
        if (targetObject.Find(targetPath) is { IsActive: true })
        {
            Sounds.TryPlaySound(sound);
        }
    }
}
