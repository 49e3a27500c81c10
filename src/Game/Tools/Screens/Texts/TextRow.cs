/*
 * Draws one entry of the text list: the key on top and a column for each language below. The
 * labels are made once in the constructor, and Show only overwrites their texts, so one row can
 * serve many entries in turn.
 */
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Painting;

namespace Brightloom.Vantra.Tools.Screens.Texts;

/// <summary>A key and below it, side by side, its texts.</summary>
internal sealed class TextRow : Column
{
    private readonly Label key;
    private readonly Label[] texts;

    public TextRow(int languages)
        : base(8)
    {
        Width = Length.Fill;
        Height = Length.Fill;
        Padding = new Edges(28, 18, 28, 22);
        texts = new Label[languages];
        for (int i = 0; i < languages; i++)
        {
            texts[i] = new Label("", TextRoles.Body with { Color = Palette.Text }) { Width = Length.Fill, Height = Length.Fill, Align = At.TopLeft, Wraps = true };
        }

        Content =
        [
            key = new Label("", TextRoles.Note) { Width = Length.Fill, Align = At.Left, HasTags = false },
            new Row(32) { Width = Length.Fill, Height = Length.Fill, Content = texts },
        ];
    }

    /// <summary>
    /// Needs at least as many texts in the entry as the row has languages, in the order of the
    /// columns.
    /// </summary>
    public void Show(TextEntry entry)
    {
        key.Text = entry.Key;
        for (int i = 0; i < texts.Length; i++)
        {
            (string text, string? problem) = entry.Texts[i];
            // The problem stands in tags before the text, so a missing text shows just the red
            // word. The key's label has tags switched off and shows its key as written.
            texts[i].Text = problem is null ? text : $"<color=red><b>{problem}</b></color> {text}";
        }
    }

    protected override void Paint(Painter painter) =>
        painter.Draw(painter.Pictures.Get("Ui/block"), new Rect(0, 0, Size.X, Size.Y), Palette.Raised.Fade(0.6f));
}
