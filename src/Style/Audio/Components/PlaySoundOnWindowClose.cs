using Brightloom.Framework.UI;
using Keystave.Injection;

namespace Brightloom.Vantra.Audio.Components;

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
