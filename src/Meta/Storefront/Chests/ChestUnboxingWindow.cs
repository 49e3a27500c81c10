/*
 * Plays the unboxing of a list of rewards one at a time, with a single chest view reused for all
 * of them. Build creates the view and the button that Initialize then relies on; Initialize opens
 * the first chest, and each accepted tap opens the next one or, after the last, closes the window.
 * The field opened is both the progress and the index of the next reward, so the list needs at
 * least one.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Storefront.Chests;

/// <summary>Opens one chest after the other: a tap goes on, and who has many of them may leave the rest.</summary>
internal sealed class ChestUnboxingWindow(Screen screen, IPictures pictures, ISoundProvider sounds, Waits waits)
    : Window<ChestUnboxingWindow.Options>
{
    private const float DelayBeforeSkip = 2;

    /// <summary>Two are opened before anybody has found the button.</summary>
    private const int LeastToSkip = 3;

    private readonly Label hint = new(Localize.Key("rewards.goOn"), TextRoles.Value) { Anchor = At.Bottom, Margin = new Edges(0, 0, 0, 260), Opacity = 0 };
    private ActionButton skip = null!;
    private UnboxingChestView chest = null!;
    private int opened;

    protected override bool HideUnderlyingWindows => true;

    protected override Element Build()
    {
        chest = new UnboxingChestView(WindowOptions.Picture, sounds, waits);
        skip = new ActionButton(Localize.Key("shop.chest.skip"), Close) { Anchor = At.Bottom, Margin = new Edges(0, 0, 0, 90), Active = false };
        return new Button(ProcessClick)
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Logic = [new BackButton()],
            Content = [new Veil(), chest, hint, skip],
        };
    }

    protected override void Initialize()
    {
        Object.Add(Bursts.AboveWindows(screen));
        chest.Opened += place => Object.Get<Particles>()!.Burst(new Bursts(pictures).Reward, place);
        ShowNext().Forget();
        if (WindowOptions.Rewards.Count >= LeastToSkip)
        {
            // Leaving early cuts only the show short: the presenter hands on the whole list once
            // the window has closed. With 2 rewards the button stays inactive, with 3 it appears.
            OfferSkip().Forget();
        }
    }

    private void ProcessClick()
    {
        // Open clears IsReady before it first waits, so a tap during the show can't start another
        // chest.
        if (!chest.IsReady)
        {
            return;
        }

        if (opened < WindowOptions.Rewards.Count)
        {
            ShowNext().Forget();
        }
        else
        {
            Close();
        }
    }

    private async Task ShowNext()
    {
        _ = hint.FadeTo(0).For(0.1f).Unscaled();
        // Arguments are evaluated from left to right: the first call reads index 0, raises opened
        // to 1 and so passes true for isFirst; the second reads index 1 and passes false.
        await chest.Open(WindowOptions.Rewards[opened++], isFirst: opened == 1);
        _ = hint.FadeTo(1).For(0.4f).Unscaled();
    }

    private async Task OfferSkip()
    {
        await waits.UnscaledSeconds(DelayBeforeSkip, Object.Lifetime);
        skip.Active = true;
        _ = skip.PopIn();
    }

    /// <param name="Picture">Of the chest: shut, ajar and open.</param>
    public sealed record Options(IReadOnlyList<Reward> Rewards, string Picture) : IWindowOptions<ChestUnboxingWindow>;
}
