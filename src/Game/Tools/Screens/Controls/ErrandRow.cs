/*
 * A list row with sample contents worked out from its index alone. The constructor builds the
 * controls once and keeps them in fields; Show then fills them, and can be called again with
 * another index to reuse the row.
 */
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Painting;

namespace Brightloom.Vantra.Tools.Screens.Controls;

/// <summary>A row with a reward, a task, how far it is, and what to do next.</summary>
internal sealed class ErrandRow : Row
{
    private static readonly string[] Tasks =
    [
        "Unravel 300 Frays", "Collect 40 beads", "Drink a cup of tea", "Win without a single scratch in the Night Market", "Open 2 chests",
    ];

    private readonly Cell reward;
    private readonly Label task;
    private readonly Meter progress;
    private readonly ActionButton claim;
    /// <summary>
    /// Remembered for the claim button, which merely shows the same index again.
    /// </summary>
    private int shown;

    /// <summary>
    /// The row is blank until Show is called.
    /// </summary>
    public ErrandRow()
        : base(24)
    {
        Width = Length.Fill;
        Height = Length.Fill;
        Padding = new Edges(20, 0, 20, 0);
        Content =
        [
            reward = new Cell { Width = 144, Height = 144 },
            new Column(8)
            {
                Width = Length.Fill,
                Content =
                [
                    task = new Label("", TextRoles.Name) { Width = Length.Fill, Height = 88, Align = At.Left, Wraps = true },
                    progress = new Meter(Palette.Gold) { Most = 5, Height = 46 },
                ],
            },
            claim = new ActionButton("Claim", () => Show(shown)) { Width = 216, Height = 116 },
        ];
    }

    /// <summary>
    /// Expects an index from zero up. Index 6 gives a gem of grade 0 captioned 70, the second task,
    /// 1 / 5 and Go; index 1 gives gold of grade 1 captioned 20, 5 / 5 and Claim.
    /// </summary>
    public void Show(int index)
    {
        shown = index;
        // Done are 4, 9, 14 and so on, and 1 as well, so that a finished row stands near the top.
        bool isDone = index % 5 == 4 || index == 1;
        reward.Picture = index % 3 == 0 ? "Ui/gem" : "Ui/gold";
        reward.Grade = index % 3;
        reward.Caption = $"{(index % 7 * 10) + 10}";
        task.Text = $"{Tasks[index % Tasks.Length]}";
        progress.Value = isDone ? 5 : index % 5;
        progress.Label.Text = $"{progress.Value} / 5";
        claim.Label!.Text = isDone ? "Claim" : "Go";
        claim.Tone = isDone ? ButtonTone.Yes : ButtonTone.Plain;
    }

    protected override void Paint(Painter painter) =>
        painter.Draw(painter.Pictures.Get("Ui/block"), new Rect(0, 0, Size.X, Size.Y), Palette.Raised.Fade(0.6f));
}
