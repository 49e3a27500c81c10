/*
 * Checks the text field by real input: Type turns a short notation into text and key events,
 * clicks and drags go through the pointer, and the interface is stepped so that they take effect.
 * Focused shows a field in the corner and clicks into it, which must come before any typing. The
 * results are read from the field's text and its events.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Input;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Text;

namespace Brightloom.Engine.Tests.Ui;

public class InputFieldTests
{
    private readonly TestInterface test = new();

    // Keys are written in brackets, with S for Shift and C for Control held: [S+Left].
    [Theory]
    [InlineData("abc", "abc|")]
    [InlineData("abc[Left]d", "abd|c")]
    [InlineData("abc[Home]d[Delete]", "d|bc")]
    [InlineData("one two[C+Backspace]", "one |")]
    [InlineData("one two[C+Left]x", "one x|two")]
    [InlineData("abcd[S+Left][S+Left]x", "abx|")]
    [InlineData("abcd[S+Home][Right]x", "abcdx|")]
    [InlineData("abc[C+A][C+C][End][C+V]", "abcabc|")]
    [InlineData("abc[S+Left][C+X][Home][C+V]", "c|ab")]
    [InlineData("a🧵b[Left][Backspace]", "a|b")]
    [InlineData("<b>x", "<b>x|")]
    public void Keys_edit_the_text(string typed, string expected)
    {
        InputField field = Focused();
        Type(typed);
        // The typed bar marks the caret in the result. If something were still selected, the bar
        // would replace it and the test would show that.
        Type("|");
        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void A_number_field_takes_whole_numbers_only()
    {
        InputField field = Focused();
        field.IntegersOnly = true;
        string submitted = "";
        field.Submitted += text => submitted = text;
        // Only the "x" and the point are dropped. The digits around them close up, so "-1x2.5"
        // becomes -125.
        Type("-1x2.5[Enter]");
        Assert.Equal("-125", submitted);
    }

    [Fact]
    public void Only_what_changes_the_text_is_an_edit()
    {
        InputField field = Focused();
        var edits = new List<string>();
        field.Edited += edits.Add;
        // Only the two letters are edits. Backspace in the empty field and at the start, and
        // Delete at the end, find nothing to remove, and pasting "ab" over "ab" leaves the text
        // the same.
        Type("[Backspace]ab[Delete][Home][Backspace][C+A][C+C][C+V]");
        Assert.Equal(["a", "ab"], edits);
    }

    [Fact]
    public void A_press_elsewhere_and_Escape_end_the_typing()
    {
        InputField field = Focused();
        int ended = 0;
        field.Ended += _ => ended++;
        Type("ab");
        // The click lands outside the field and ends the typing, so "cd" goes nowhere.
        test.Click(1000, 1800);
        Type("cd");
        Assert.Equal(("ab", 1), (field.Text, ended));

        test.Click(10, 10);
        // Escape ends the typing a second time but keeps the text, and "ef" is no longer taken.
        Type("[Escape]ef");
        Assert.Equal(("ab", 2), (field.Text, ended));
    }

    [Fact]
    public void The_pointer_puts_the_caret_between_letters_and_selects()
    {
        InputField field = Focused();
        Type("abcdef");
        // The press falls between b and c and the release between e and f. This selects "cde",
        // which the "x" then replaces.
        test.Loop.Input.PointerDown(new Vector2(21, 10));
        test.Loop.Input.PointerMove(new Vector2(49, 10));
        test.Loop.Input.PointerUp(new Vector2(49, 10));
        test.Steps(1);
        Type("x");
        Assert.Equal("abxf", field.Text);
    }

    private InputField Focused()
    {
        // With its anchor at zero the field lies in the corner, where the click at (10, 10) hits
        // it.
        InputField field = test.Show(new InputField(new TextStyle(20, FontWeight.Regular, Color.White)) { Anchor = Vector2.Zero });
        test.Click(10, 10);
        return field;
    }

    private void Type(string text)
    {
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] != '[')
            {
                int letter = char.ConvertToUtf32(text, i);
                test.Loop.Input.Report(new InputEvent(InputEventKind.Text, Character: letter));
                // A character beyond the 16-bit range, such as the spool of thread, takes two
                // chars in the string but is reported once, so its second half is skipped.
                i += letter > char.MaxValue ? 1 : 0;
                continue;
            }

            int end = text.IndexOf(']', i);
            // "S+Left" becomes "Shift+Left" and is split into Shift and Left. The modifier is thus
            // pressed first and is already held when the other key goes down.
            string[] keys = text[(i + 1)..end].Replace("S+", "Shift+").Replace("C+", "Control+").Split('+');
            i = end;
            foreach (string key in keys)
            {
                test.Loop.Input.KeyDown(Enum.Parse<Key>(key));
            }

            // A step between press and release lets the field see the keys while they are down.
            test.Steps(1);
            foreach (string key in keys)
            {
                test.Loop.Input.KeyUp(Enum.Parse<Key>(key));
            }

            test.Steps(1);
        }

        // Text after the last key has only been reported so far, and this step delivers it.
        test.Steps(1);
    }
}
