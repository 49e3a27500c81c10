using Brightloom.Engine.Scenes;
using Brightloom.Framework.UI;
using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Stage;

/// <summary>In a window: the battle stands still from the window's first frame until the last one with this is gone.</summary>
public sealed class PauseGameWhenActive : Component
{
    private string placement = "";

    [Inject]
    private IGamePause Pause { get; set; } = null!;

    protected override void OnStart()
    {
        placement = $"window {Object.FindAbove<Window>()}";
        Pause.Pause(placement);
    }

    protected override void OnDestroyed()
    {
        if (Object.Scene!.Scenes.First<PauseGameWhenActive>() is null)
        {
            Pause.Resume(placement);
        }
    }
}
