/*
 * Turns keys and pointer actions into calls on a TextEditor, which holds the text, caret and
 * selection, and mirrors the result in a label. Type handles the keyboard and Point the pointer;
 * both end in Show, which copies the text to the label and scrolls it until the caret is in sight.
 * Edits pass through ShowEdit, which compares label and editor to decide whether Edited is raised.
 * The selection and the blinking caret are painted by the label just before its letters, from the
 * same editor state.
 */
using System.Numerics;
using System.Text;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Engine.Ui.Pointing;
using Brightloom.Engine.Ui.Text;

namespace Brightloom.Engine.Ui.Controls;

/// <summary>One line of text that the player types, with selection and clipboard.</summary>
public class InputField : Element
{
    private static readonly Color SelectionColor = Color.Hex("#47E5FF66");
    private readonly TextEditor editor = new();
    private readonly Label label;
    private readonly Label hint;
    private bool isCaretLit;

    public InputField(TextStyle style, string hintText = "", Action<string>? submitted = null)
    {
        Submitted += submitted;
        Width = 400;
        Clips = true;
        Content =
        [
            hint = new Label(hintText, style with { Color = style.Color.Fade(0.45f) }) { Anchor = At.Left },
            label = new TypedText(this, style),
        ];
        Keys.TakesFocus = true;
        Keys.Typed = Type;
        Keys.FocusGained += () => Show();
        Keys.FocusLost += () =>
        {
            // The caret stays where it is and only the selection is given up, before handlers of
            // Ended get the text.
            editor.MoveTo(editor.Caret, select: false);
            Show();
            Ended.Raise(Text);
        };
        Touch.Drags = DragAxis.Horizontal;
        Touch.Pressed += action => Point(action, select: false);
        Touch.Dragged += action => Point(action, select: true);
        Add(new Blink(this));
    }

    /// <summary>The player typed; setting <see cref="Text"/> is silent.</summary>
    public event Action<string>? Edited;

    /// <summary>The player pressed Enter; the field keeps the focus.</summary>
    public event Action<string>? Submitted;

    /// <summary>The field lost the focus.</summary>
    public event Action<string>? Ended;

    public string Text
    {
        get => editor.Text;
        set
        {
            // Setting the text it already has leaves caret and scrolling alone.
            if (editor.Text != value)
            {
                editor.Set(value);
                Show();
            }
        }
    }

    public bool IntegersOnly
    {
        get => editor.IntegersOnly;
        set => editor.IntegersOnly = value;
    }

    public int MostCharacters
    {
        get => editor.MostCharacters;
        set => editor.MostCharacters = value;
    }

    public bool HasFocus => Canvas?.Ui.Focus.Element == this;

    /// <summary>
    /// Gives back whether the event was used up here. Caret moves leave the switch and reach Show
    /// at the end; deleting, Enter and Escape return on their own.
    /// </summary>
    private bool Type(InputEvent happened)
    {
        if (!HasFocus)
        {
            // The pointer only rests on it.
            return false;
        }

        if (happened.Kind == InputEventKind.Text)
        {
            // One typed character may become two chars, so places in the text are counted in chars
            // and not in letters.
            editor.Insert(char.ConvertFromUtf32(happened.Character));
            ShowEdit();
            return true;
        }

        if (happened.Kind != InputEventKind.KeyDown || Canvas is null)
        {
            return false;
        }

        UiHost ui = Canvas.Ui;
        bool select = ui.IsHeld(Key.Shift);
        bool control = ui.IsHeld(Key.Control);
        switch (happened.Key)
        {
            case Key.Left or Key.Right:
                editor.Move(happened.Key == Key.Left, control, select);
                break;
            case Key.Home or Key.End:
                editor.MoveTo(happened.Key == Key.Home ? 0 : Text.Length, select);
                break;
            case Key.Backspace or Key.Delete:
                editor.Delete(happened.Key == Key.Backspace, control);
                ShowEdit();
                return true;
            case Key.A when control:
                editor.SelectAll();
                break;
            case Key.C or Key.X when control && editor.HasSelection:
                // Copied before the cut, as inserting an empty string replaces the selection with
                // nothing.
                ui.Clipboard.Text = editor.Selected;
                if (happened.Key == Key.X)
                {
                    editor.Insert("");
                    ShowEdit();
                }

                break;
            case Key.V when control:
                editor.Insert(ui.Clipboard.Text);
                ShowEdit();
                break;
            case Key.Enter:
                Submitted.Raise(Text);
                return true;
            case Key.Escape:
                ui.Focus.Set(null);
                return true;
            // A, C, X and V also land here when their condition fails, for instance C with Control
            // but no selection, and count as used up.
            default:
                // Letters come as text; their keys mean nothing else while the player types.
                return happened.Key is not (Key.Tab or Key.Up or Key.Down or Key.PageUp or Key.PageDown);
        }

        Show();
        return true;
    }

    /// <summary>Not every key that edits changes something, such as Delete at the end.</summary>
    private void ShowEdit()
    {
        // The label still holds the text last shown, so this must be asked before Show overwrites
        // it.
        bool isEdited = label.Text != Text;
        Show();
        if (isEdited)
        {
            Edited.Raise(Text);
        }
    }

    /// <summary>Puts the caret between the letters nearest to the pointer.</summary>
    private void Point(PointerAction action, bool select)
    {
        float x = label.FromCanvas(action.Position).X;
        int best = 0;
        for (int place = 1; place <= Text.Length; place++)
        {
            // Only a strictly nearer place wins, so halfway between two letters the caret goes to
            // the left one.
            if (Math.Abs(XOf(place) - x) < Math.Abs(XOf(best) - x))
            {
                best = place;
            }
        }

        editor.MoveTo(best, select);
        Show();
    }

    /// <summary>
    /// Turns a place in chars into the label's count of letters: in a text of one plain letter and
    /// one emoji of two chars, place 3 is letter 2.
    /// </summary>
    private float XOf(int place) => label.PenAt(CountLetters(Text.AsSpan(0, place))).X;

    private static int CountLetters(ReadOnlySpan<char> text)
    {
        int count = 0;
        foreach (Rune _ in text.EnumerateRunes())
        {
            count++;
        }

        return count;
    }

    /// <summary>Brings the picture in line with the editor and keeps the caret in sight.</summary>
    private void Show()
    {
        // Every move or edit lights the caret, so that it can be seen where it went even if it was
        // dark in its blinking.
        isCaretLit = true;
        label.Text = Text;
        hint.Active = Text.Length == 0;
        Invalidate(Change.Look);
        // Without a canvas there is no layout to measure against; gaining the focus calls Show
        // again and catches up on the scrolling.
        if (Canvas is null)
        {
            return;
        }

        // The label has just got its new text, and the sizes and pen places read below must belong
        // to it.
        LayOutNow();
        float room = Size.X - Padding.Size.X;
        float caret = XOf(editor.Caret) + label.Offset.X;
        // At most one of the two terms isn't 0: a caret left of the field moves the text right,
        // one beyond the room moves it left. With a room of 380 and the caret at 400, the shift is
        // -20.
        float shift = Math.Max(0, -caret) - Math.Max(0, caret - room);
        float most = Math.Max(0, label.Size.X - room);
        // The offset stays between -most and 0, so no gap opens at the right after deleting from a
        // long text, and a text that fits goes back to 0.
        label.Offset = new Vector2(Math.Clamp(label.Offset.X + shift, -most, 0), 0);
    }

    private void PaintMarks(Painter painter)
    {
        if (!HasFocus)
        {
            return;
        }

        // Measured in the label's own units, as its Paint calls this; the marks therefore scroll
        // along with the letters.
        var line = new Rect(0, 0, 0, label.Size.Y);
        if (editor.HasSelection)
        {
            float start = XOf(editor.SelectionStart);
            painter.Fill(line with { X = start, Width = XOf(editor.SelectionEnd) - start }, SelectionColor);
        }

        if (isCaretLit)
        {
            painter.Fill(line with { X = XOf(editor.Caret) - 1, Width = 4 }, label.Color);
        }
    }

    /// <summary>The text itself; the selection lies below its letters.</summary>
    private sealed class TypedText : Label
    {
        private readonly InputField field;

        public TypedText(InputField field, TextStyle style)
            : base("", style)
        {
            this.field = field;
            Anchor = At.Left;
            HasTags = false;
            Shrinks = false;
        }

        protected internal override void Paint(Painter painter)
        {
            field.PaintMarks(painter);
            base.Paint(painter);
        }
    }

    private sealed class Blink(InputField field) : Component, IUpdated
    {
        private const float HalfSeconds = 0.5f;
        private float sinceChange;

        public void Update(FrameClock clock)
        {
            sinceChange += clock.UnscaledDelta;
            // Time adds up without the focus too, but the caret is only switched and painted anew
            // while the field has it.
            if (sinceChange >= HalfSeconds && field.HasFocus)
            {
                sinceChange = 0;
                field.isCaretLit = !field.isCaretLit;
                field.Invalidate(Change.Look);
            }
        }
    }
}
