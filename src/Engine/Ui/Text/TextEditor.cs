using System.Globalization;

namespace Brightloom.Engine.Ui.Text;

/// <summary>
/// A text with a caret and a selection: what an input field does, without its picture. Places are counted in characters of
/// the text and never stand inside a letter that has two.
/// </summary>
public sealed class TextEditor
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>Where the selection began; the same as <see cref="Caret"/> when nothing is selected.</summary>
    public int Anchor { get; private set; }

    /// <summary>Only takes what can become a whole number.</summary>
    public bool IntegersOnly { get; set; }

    public int MostCharacters { get; set; } = 256;

    public bool HasSelection => Caret != Anchor;

    public int SelectionStart => Math.Min(Caret, Anchor);

    public int SelectionEnd => Math.Max(Caret, Anchor);

    public string Selected => Text[SelectionStart..SelectionEnd];

    /// <summary>Replaces everything and puts the caret at the end.</summary>
    public void Set(string text)
    {
        Text = text;
        Caret = Anchor = text.Length;
    }

    /// <summary>Puts text in the place of the selection, if it is allowed there.</summary>
    public void Insert(string text)
    {
        text = string.Concat(text.Where(letter => !char.IsControl(letter)));
        string whole = string.Concat(Text.AsSpan(0, SelectionStart), text, Text.AsSpan(SelectionEnd));
        bool isAllowed = whole.Length <= MostCharacters
            && (!IntegersOnly || whole is "" or "-" || long.TryParse(whole, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _));
        if (isAllowed)
        {
            Caret = Anchor = SelectionStart + text.Length;
            Text = whole;
        }
    }

    /// <summary>Removes the selection, or without one the letter or word on one side of the caret.</summary>
    public void Delete(bool backwards, bool wholeWord)
    {
        if (!HasSelection)
        {
            Caret = Next(Caret, backwards, wholeWord);
        }

        (int start, int end) = (SelectionStart, SelectionEnd);
        Text = Text.Remove(start, end - start);
        Caret = Anchor = start;
    }

    public void Move(bool backwards, bool wholeWord, bool select)
    {
        // An arrow key first lets go of a selection, at the side it points to.
        int to = HasSelection && !select && !wholeWord
            ? backwards ? SelectionStart : SelectionEnd
            : Next(Caret, backwards, wholeWord);
        MoveTo(to, select);
    }

    public void MoveTo(int place, bool select)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        Anchor = select ? Anchor : Caret;
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    private int Next(int from, bool backwards, bool wholeWord)
    {
        int step = backwards ? -1 : 1;
        int at = from;
        bool seen = false;
        while (backwards ? at > 0 : at < Text.Length)
        {
            char passed = Text[backwards ? at - 1 : at];
            if (wholeWord && seen && char.IsWhiteSpace(passed))
            {
                break;
            }

            at += step;
            seen |= !char.IsWhiteSpace(passed);
            bool insideLetter = at > 0 && at < Text.Length && char.IsSurrogatePair(Text[at - 1], Text[at]);
            if (!wholeWord && !insideLetter)
            {
                break;
            }
        }

        return at;
    }
}
