using Brightloom.Framework.UI;
using Keystave.Injection;

namespace Brightloom.Vantra.Audio.Components;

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
