/*
 * Clicking attaches an element that fills the canvas and holds the rows; a second click, a press
 * on that element, Escape or a chosen row takes it away again. OnClicked has the derived type
 * build rows and list, attaches them and lets Place set the list by the button, while Choose
 * stores and reports the picked index. They share the opened element, which Close destroys and
 * forgets.
 */
using System.Numerics;
using Brightloom.Engine.Input;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Layout;

namespace Brightloom.Engine.Ui.Controls;

/// <summary>
/// A button that opens a list to choose from. A derived type gives the list and its rows their look and shows what is
/// chosen.
/// </summary>
public abstract class DropDown : Button
{
    private Element? opened;
    private int selected;

    protected DropDown(IReadOnlyList<string> options, int selected, Action<int>? changed)
    {
        Options = options;
        // Set through the field, since the property would call OnSelected before the derived
        // constructor has run.
        this.selected = selected;
        Changed += changed;
    }

    /// <summary>Only raised for what the player does; setting <see cref="Selected"/> is silent.</summary>
    public event Action<int>? Changed;

    public IReadOnlyList<string> Options { get; private set; }

    public int Selected
    {
        get => selected;
        set
        {
            selected = value;
            OnSelected();
        }
    }

    public bool IsOpen => opened is { Exists: true };

    public void SetOptions(IReadOnlyList<string> options, int selectedIndex)
    {
        // Open rows carry indices into the old options, so they go first; Options is replaced
        // before Selected so that OnSelected finds the new list.
        Close();
        Options = options;
        Selected = selectedIndex;
    }

    public void Close()
    {
        if (opened is null)
        {
            return;
        }

        Canvas?.Ui.Focus.Leave(opened);
        opened.Destroy();
        opened = null;
    }

    protected override void OnClicked()
    {
        if (IsOpen)
        {
            Close();
            return;
        }

        Canvas canvas = Canvas!;
        var rows = new Button[Options.Count];
        for (int i = 0; i < rows.Length; i++)
        {
            // Each handler needs its own copy: a captured i would equal rows.Length by the time of
            // a click.
            int index = i;
            rows[i] = BuildRow(Options[i], i == selected);
            rows[i].Clicked += () => Choose(index);
        }

        Element list = BuildList(rows);
        var screen = new Element("Open list") { Width = Length.Fill, Height = Length.Fill, Content = [list] };
        screen.Touch.Pressed += _ => Close();
        screen.Keys.Typed = happened =>
        {
            bool isBack = happened is { Kind: InputEventKind.KeyDown, Key: Key.Escape };
            if (isBack)
            {
                Close();
            }

            return isBack;
        };
        opened = canvas.Attach(screen);
        Place(list, canvas);
        screen.Keys.Source = this;
        // An index outside the options, such as -1, finds no row, and the screen takes the focus
        // instead.
        canvas.Ui.Focus.Set(rows.ElementAtOrDefault(selected) ?? screen, canvas.Ui.Focus.IsSeen);
    }

    protected abstract Button BuildRow(string option, bool isSelected);

    protected abstract Element BuildList(IReadOnlyList<Button> rows);

    /// <summary><see cref="Selected"/> or the options changed, whoever did it.</summary>
    protected abstract void OnSelected();

    private void Choose(int index)
    {
        Close();
        // Picking the chosen row again only closes the list. Otherwise Selected is set first, so
        // handlers of Changed read the new index.
        if (selected != index)
        {
            Selected = index;
            Changed.Raise(index);
        }
    }

    /// <summary>Below the button, or above it where the window ends too soon.</summary>
    private void Place(Element list, Canvas canvas)
    {
        Rect button = BoundsOnCanvas();
        list.Anchor = At.TopLeft;
        list.MinSize = new Vector2(button.Width, 0);
        list.LayOutNow();
        float below = canvas.Size.Y - button.Bottom;
        // With 100 units left below, a button at 840 and a list 300 high, y becomes 540; a list
        // higher than 840 starts at 0.
        float y = list.Size.Y <= below ? button.Bottom : Math.Max(0, button.Y - list.Size.Y);
        list.Offset = new Vector2(Math.Clamp(button.X, 0, Math.Max(0, canvas.Size.X - list.Size.X)), y);
    }
}
