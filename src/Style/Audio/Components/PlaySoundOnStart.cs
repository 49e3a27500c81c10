using Keystave.Injection;

namespace Brightloom.Vantra.Audio.Components;

/// <summary>Lets an object be heard when it appears.</summary>
public sealed class PlaySoundOnStart(string sound) : Component
{
    [Inject]
    private ISoundProvider Sounds { get; set; } = null!;

    protected override void OnStart() => Sounds.TryPlaySound(sound);
}
