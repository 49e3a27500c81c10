namespace Brightloom.Engine.Ui.Text;

/// <summary>One line of a text.</summary>
/// <param name="End">After the last letter that is seen: blanks before a break don't count.</param>
/// <param name="Width">As a share of the text size.</param>
internal readonly record struct TextLine(int First, int End, float Width);
