/*
 * A full-width input field on a block-shaped groove, with a gold rim while it has the focus.
 */
namespace Brightloom.Vantra.Look;

/// <summary>A field to type into.</summary>
public sealed class TextBox : InputField
{
    public TextBox(string hint = "", Action<string>? submitted = null)
        : base(TextRoles.Name, hint, submitted)
    {
        Width = Length.Fill;
        Height = 104;
        Padding = new Edges(32, 0, 32, 0);
    }

    protected override void Paint(Painter painter)
    {
        var whole = new Rect(0, 0, Size.X, Size.Y);
        if (HasFocus)
        {
            painter.Draw(painter.Pictures.Get("Ui/block"), whole, Palette.Gold);
            // The groove covers all but the outer 4 of the gold, so the field keeps its outer
            // size.
            whole = whole.Shrink(4);
        }

        Groove.Paint(painter, whole, "Ui/block");
    }
}
