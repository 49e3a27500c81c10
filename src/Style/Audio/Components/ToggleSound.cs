using Keystave.Injection;

namespace Brightloom.Vantra.Audio.Components;

/// <summary>On a toggle: on and off sound different.</summary>
public sealed class ToggleSound(string onSound, string offSound) : Component
{
    /// <summary>Null on the notice that the game can't start, which has no services.</summary>
    [Inject]
    private ISoundProvider? Sounds { get; set; }

    protected override void OnCreated() => ((Toggle)Object).Changed += isOn => Sounds?.TryPlaySound(isOn ? onSound : offSound);
}
