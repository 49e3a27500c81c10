namespace Brightloom.Vantra.Flow;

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
            new Image("Ui/lantern", 260),
        ],
    };
}
