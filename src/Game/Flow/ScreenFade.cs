using Brightloom.Engine.Tasks;

namespace Brightloom.Vantra.Flow;

/// <summary>Covers the whole screen while scenes are changed behind it.</summary>
public interface IScreenFade
{
    /// <summary>Over when nothing else is seen any more. Await it before anything that may call <see cref="Hide"/>.</summary>
    Task Show();

    /// <summary>Over when the cover is gone. A cover that is still coming stays: whoever shows it isn't done yet.</summary>
    Task Hide();
}

/// <inheritdoc cref="IScreenFade"/>
internal sealed class ScreenFade(GameLoop loop) : IScreenFade
{
    private const int AboveAllWindows = 1000;
    private readonly AlphaFader fader = new();
    private Canvas? cover;
    private bool isHidden = true;

    public async Task Show()
    {
        cover ??= loop.Scenes.Survivors.Attach(BuildCover());
        cover.Active = true;
        loop.Ui.Pointer.Cancel();
        await fader.FadeIn(cover);
        isHidden = false;
    }

    public async Task Hide()
    {
        if (!isHidden && await fader.FadeOut(cover!))
        {
            cover!.Active = false;
            isHidden = true;
        }
    }

    private Canvas BuildCover() => new(loop.Ui, AboveAllWindows, "Screen fade")
    {
        Opacity = 0,
        Content =
        [
            new Backdrop(),
            new Image("Effects/glow", 900) { Tint = Palette.Gold.Fade(0.35f) },
            new Image("Ui/lantern@3", 260),
        ],
    };
}

/// <summary>Complete when the screen is covered.</summary>
public sealed class ShowScreenFadeCommand(IScreenFade screenFade) : ExecutableCommand
{
    protected override void ExecuteInternal() => CompleteAfter(screenFade.Show());
}

/// <summary>Uncovers the screen; the next command doesn't wait for that.</summary>
public sealed class HideScreenFadeCommand(IScreenFade screenFade) : ExecutableCommand
{
    protected override void ExecuteInternal() => screenFade.Hide().Forget();
}
