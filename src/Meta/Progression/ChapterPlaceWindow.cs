/*
 * Lets the player scroll through a row of episodes and choose an open one. The scroll position
 * drives everything: Follow turns it into the size and opacity of the cells, and passes the
 * nearest index to Select, which updates the texts and shows either the button or the closed
 * notice. Initialize scrolls to the current episode once Build has made the view. Indices count
 * from 0 and episode numbers from 1.
 */
using System.Numerics;
using Brightloom.Engine.Ui.Controls;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>All episodes side by side, and one for those that are still to come. The player chooses which of the open ones they play.</summary>
public sealed class ChapterPlaceWindow(
    IStagesProgressionConfig story, ICurrentEpisodeProvider progress, ICurrentEpisodeSelector selector) : Window
{
    /// <summary>
    /// Width of a cell, snap distance and scroll distance per index at once; these must stay equal
    /// for Follow to find the right cell.
    /// </summary>
    private const float Step = 560;
    private const float ViewWidth = 1080;
    private const float Farthest = 0.72f;
    private readonly Header header = new("");
    private readonly Label description = new("", TextRoles.Name) { Width = 860, Height = 150, Wraps = true, LineSpacing = 1.1f };
    private readonly Label closed = new("", TextRoles.Value) { Color = Palette.Gold };
    private readonly ActionButton choose = new(Localize.Key("episodes.choose")) { Tone = ButtonTone.Call, Width = 620 };
    private IReadOnlyList<EpisodeCell> cells = [];
    private ScrollView view = null!;
    /// <summary>
    /// No valid index, so that the first Select isn't taken for a repeat and fills the texts.
    /// </summary>
    private int selected = -1;

    protected override Element Build()
    {
        int last = progress.LastOpenedEpisode.Number;
        // One more than there are stages, for the cell of what is still to come.
        cells =
        [
            .. Enumerable.Range(1, story.TotalStages + 1).Select(number =>
            {
                var cell = new EpisodeCell(story.GetStageByNumber(number), isLocked: number > last) { Width = Step };
                cell.Clicked += () => Press(number - 1);
                return cell;
            }),
        ];
        choose.Clicked += Choose;
        view = new ScrollView(horizontal: true)
        {
            Width = ViewWidth,
            Height = 640,
            Snap = Step,
            Clips = false,

            // The first and the last one can stand in the middle as well.
            Content = [new Row { Height = Length.Fill, Padding = new Edges((ViewWidth - Step) / 2, 0), Content = [.. cells] }],
        };
        view.Scrolled += Follow;
        return new Element
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Content =
            [
                new Veil(),
                new Column(36)
                {
                    Content =
                    [
                        header,
                        view,
                        description,
                        new Element { Height = Theme.Button.Height, Content = [closed, choose] },
                        new ActionButton(icon: "Ui/close", clicked: Close) { Tone = Theme.Window.CloseTone, Logic = [new BackButton()] },
                    ],
                },
            ],
        };
    }

    protected override void Initialize()
    {
        // The view was only just built, so it is laid out before being scrolled.
        view.LayOutNow();
        view.ScrollTo((progress.CurrentSelectedEpisode.Number - 1) * Step, seconds: 0);
        // Called directly, so that sizes and texts are right even if the scroll raised no event.
        Follow();
    }

    protected override void OnBackgroundClick() => Close();

    /// <summary>Who stands in the middle is the largest, and told of below.</summary>
    private void Follow()
    {
        // Measured in cells: a scroll of 840 gives 1.5, halfway between the second and the third.
        float position = view.Position / Step;
        for (int i = 0; i < cells.Count; i++)
        {
            // Capped at one cell, so all that are farther away look alike. At 0.5 the scale is
            // 0.86 and the opacity 0.775.
            float far = Math.Min(1, Math.Abs(i - position));
            cells[i].Scale = new Vector2(float.Lerp(1, Farthest, far));
            cells[i].Opacity = float.Lerp(1, 0.55f, far);
        }

        // The clamp keeps the index valid if the view is pulled past either end.
        Select(Math.Clamp((int)MathF.Round(position), 0, cells.Count - 1));
        float offside = Math.Abs(selected - position);
        // Gone from a third of a cell away. The selection changes at half a cell, so the texts are
        // swapped while they can't be seen.
        description.Opacity = closed.Opacity = choose.Opacity = header.Opacity = Math.Max(0, 1 - (offside * 3));
    }

    private void Select(int index)
    {
        // Follow runs at every scroll, while the texts need changing only with the index.
        if (selected == index)
        {
            return;
        }

        selected = index;
        for (int i = 0; i < cells.Count; i++)
        {
            cells[i].IsInMiddle = i == index;
        }

        IEpisodeInfo episode = cells[index].Episode;
        bool isOpen = episode.Number <= progress.LastOpenedEpisode.Number;
        header.Text = $"{episode.Number}. {Localize.Key(episode.Id)}";
        description.Text = Localize.Key("info_" + episode.Id);
        closed.Text = Localize.Key("episodes.closed", episode.Number);
        closed.Active = !isOpen;
        choose.Active = isOpen;
    }

    /// <summary>The one in the middle is what the player wants, any other they want to see first.</summary>
    private void Press(int index)
    {
        if (index != selected)
        {
            view.ScrollTo(index * Step, seconds: 0.35f);
        }
        else if (choose.Active)
        {
            Choose();
        }
    }

    private void Choose()
    {
        // The selector is given an episode number, hence one more than the index.
        selector.Select(selected + 1);
        Close();
    }
}

/// <summary>One episode of the list, with a lock if the player hasn't come that far.</summary>
internal sealed class EpisodeCell : Button
{
    public EpisodeCell(IEpisodeInfo episode, bool isLocked)
    {
        Episode = episode;
        Height = Length.Fill;
        Content = [new EpisodePreview(episode), new Icon("Ui/lock@2", 170) { Active = isLocked }];
    }

    public IEpisodeInfo Episode { get; }

    /// <summary>
    /// Select sets this on all cells together, so that one at most has it.
    /// </summary>
    public bool IsInMiddle { get; set; }

    /// <summary>The keys begin here, so that they turn to its neighbours at once.</summary>
    protected override int Appeal => IsInMiddle ? 3 : 0;
}
