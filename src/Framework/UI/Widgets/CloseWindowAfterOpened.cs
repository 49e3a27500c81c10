using Brightloom.Engine.Scenes;
using Brightloom.Engine.Tasks;
using Keystave.Injection;

namespace Brightloom.Framework.UI.Widgets;

/// <summary>Anywhere in a window: closes it some time after it came into full view.</summary>
public sealed class CloseWindowAfterOpened(float seconds) : Component
{
    [Inject]
    private Waits Waits { get; set; } = null!;

    protected override void OnStart() => CloseLater(Object.FindAbove<Window>()!).Forget();

    private async Task CloseLater(Window window)
    {
        await window.WaitForOpened();
        await Waits.Seconds(seconds, Object.Lifetime);
        window.Close();
    }
}
