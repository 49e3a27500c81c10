/*
 * Builds one button as large as the window, with rays, a ribbon header and a grid on it, and fills
 * the grid with the subclass's rewards once the window has opened. Build has to run first, because
 * Views, Fill and the opening burst use the controls that it stores in fields. A tap does nothing
 * until Fill ends; then the button becomes interactable, the hint fades in, and a click closes the
 * window.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui.Controls;

namespace Brightloom.Vantra.Meta.Rewards.Presentation;

/// <summary>
/// Base of the windows that celebrate what the player gets, one reward after the other; then a tap anywhere, or the back
/// key, goes on.
/// </summary>
internal abstract class RewardsShow<TOptions>(Screen screen, IPictures pictures) : Window<TOptions>
{
    private const float Gap = 28;
    private readonly Rays rays = new(1500, Color.Hex("#FFD98A").Fade(0.5f));
    private readonly Label hint = new(Localize.Key("rewards.goOn"), TextRoles.Value) { Opacity = 0 };
    private Header header = null!;
    private RewardsPanel panel = null!;
    private Button whole = null!;
    /// <summary>
    /// Set at the first opening and not reset, so a later OnWindowOpened neither bursts nor fills
    /// again.
    /// </summary>
    private bool isFilling;

    /// <summary>
    /// Can be read only after Build has made the panel. While the rewards pop up, it already holds
    /// the cells that are still transparent.
    /// </summary>
    public IReadOnlyList<RewardView> Views => panel.Views;

    /// <summary>
    /// Read in Build to size the grid and again in Fill to fill it, so both reads have to give the
    /// same rewards.
    /// </summary>
    protected abstract IReadOnlyList<Reward> Rewards { get; }

    /// <summary>Stands on the ribbon.</summary>
    protected abstract string Title { get; }

    /// <summary>Several at once are seen one after the other.</summary>
    protected override bool HideUnderlyingWindows => true;

    protected override Element Build()
    {
        int count = Rewards.Count;
        (int columns, float size) = count <= 3 ? (3, 260) : count <= 20 ? (4, 200) : (6, 132);
        // Rounds up: 5 rewards in 4 columns make (5 + 3) / 4 = 2 rows. With cells of 200 the grid
        // below then reserves 2 * (200 + 28) - 28 = 428 in height, as no gap follows the last row.
        int rows = (count + columns - 1) / columns;
        header = new Header(Title) { Anchor = At.Top };
        // The panel waits this delay after each cell, the last included, so 5 rewards hold back
        // the tap for about 0.8 seconds.
        panel = new RewardsPanel { CellSize = size, ShowDelay = 0.16f, AreGiven = true };
        whole = new Button(Close)
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Interactable = false,
            Logic = [new BackButton()],
            Content =
            [
                new Veil(),
                rays,
                new Column(72)
                {
                    Width = Length.Fill,
                    Content =
                    [
                        BuildOccasion(),
                        new Element
                        {
                            Width = Length.Fill,
                            Content =
                            [
                                new Panel
                                {
                                    Width = Length.Fill,
                                    Solid = false,
                                    Margin = new Edges(-60, Theme.Window.RibbonRise, -60, 0),
                                    Padding = new Edges(80, 110, 80, 80),
                                    Content =
                                    [
                                        new Grid(columns, Gap)
                                        {
                                            Justify = Justify.Center,

                                            // The cloth has its size before the first reward is on it.
                                            MinSize = new Vector2(0, (rows * (size + Gap)) - Gap),
                                            Logic = [panel],
                                        },
                                    ],
                                },
                                header,
                            ],
                        },
                        hint,
                    ],
                },
            ],
        };
        return whole;
    }

    /// <summary>Stands above the rewards and shows what they are for, if more than the title is to say it.</summary>
    protected virtual Element? BuildOccasion() => null;

    protected override void Initialize()
    {
        // OnWindowOpened takes the Particles from this object without a null check, so they have
        // to be on it by then.
        Object.Add(Bursts.AboveWindows(screen));
    }

    protected override void OnWindowOpened()
    {
        if (!isFilling)
        {
            isFilling = true;
            Object.Get<Particles>()!.Burst(new Bursts(pictures).Reward, header.BoundsOnCanvas().Center);
            Fill().Forget();
        }
    }

    private async Task Fill()
    {
        try
        {
            await panel.InitWith(Rewards, animate: true);
        }
        finally
        {
            // Stands in finally so that the player can still leave when the filling fails or is
            // cancelled.
            whole.Interactable = true;
            _ = hint.FadeTo(1).For(0.5f).Unscaled();
        }
    }
}
