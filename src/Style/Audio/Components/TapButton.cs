using Keystave.Injection;

namespace Brightloom.Vantra.Audio.Components;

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
