/*
 * Draws the controls of a form: a switch, a tick box, a drop-down list, a slider and a text field.
 * Each gets its behaviour from a base class and adds size, children and painting, with
 * Groove.Paint as the shared ground. Switch, Check and Choice update a child in OnSwitched or
 * OnSelected, whereas ValueSlider and TextBox read their state while painting.
 */
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Style.Look;

/// <summary>On or off, as in the settings: a button that slides along its thread.</summary>
public sealed class Switch : Toggle
{
    private const float Knob = 84;
    private readonly Element knob;

    public Switch(bool isOn = false, Action<bool>? changed = null)
        : base(isOn, changed)
    {
        Width = 168;
        Height = 96;
        Add(new ToggleSound("toggle_on", "toggle_off"));
        // Width must be set before this, because PlaceOf computes the offset from it.
        Attach(knob = new Image("Ui/knob", Knob) { Anchor = At.Left, Offset = PlaceOf(isOn) });
    }

    protected override void Paint(Painter painter)
    {
        var groove = new Rect(0, 14, Size.X, Size.Y - 28);
        Groove.Paint(painter, groove);
        // The colour follows the knob's position rather than IsOn, so it fades in while the knob
        // slides: at offset 42 the share is 42 / (168 - 84) = 0.5.
        float share = knob.Offset.X / (Size.X - Knob);
        Color color = IsUsable ? Palette.Good : Palette.Disabled;
        painter.Draw(painter.Pictures.Get("Ui/pill"), groove.Shrink(7), color.Fade(share));
    }

    protected override void OnSwitched()
    {
        // Outside a scene the knob jumps to its place; within one it slides there in 0.16 seconds
        // of unscaled time.
        if (Scene is null)
        {
            knob.Offset = PlaceOf(IsOn);
        }
        else
        {
            knob.MoveTo(PlaceOf(IsOn)).For(0.16f).Unscaled();
        }
    }

    /// <summary>
    /// On gives 168 - 84 = 84, which puts the knob's right side at the end of the switch; off gives
    /// 0.
    /// </summary>
    private Vector2 PlaceOf(bool isOn) => new(isOn ? Width.Units - Knob : 0, 0);
}

/// <summary>A box with a tick.</summary>
public sealed class Check : Toggle
{
    private readonly Image tick = new("Ui/check", 74);

    public Check(bool isOn = false, Action<bool>? changed = null)
        : base(isOn, changed)
    {
        Width = 96;
        Height = 96;
        Add(new ToggleSound("toggle_on", "toggle_off"));
        // Sets the tick for the starting state; OnSwitched does so for later changes.
        Attach(tick).Active = isOn;
    }

    protected override void Paint(Painter painter) => Groove.Paint(painter, new Rect(10, 10, 76, 76), "Ui/block", 0.8f);

    protected override void OnSwitched() => tick.Active = IsOn;
}

/// <summary>A drop-down list.</summary>
public sealed class Choice : DropDown
{
    private readonly Label label;

    public Choice(IReadOnlyList<string> options, int selected = 0, Action<int>? changed = null)
        : base(options, selected, changed)
    {
        Width = Length.Fill;
        Height = 104;
        Padding = new Edges(32, 0, 24, 0);
        Content =
        [
            new Row(12)
            {
                Width = Length.Fill,
                Content =
                [
                    label = new Label("", TextRoles.Name) { Width = Length.Fill, Align = At.Left },
                    new Icon("Icons/ChevronDown", 60),
                ],
            },
        ];
        // Needs the label created just above, and shows the starting selection in it.
        OnSelected();
    }

    protected override void Paint(Painter painter) => Groove.Paint(painter, new Rect(0, 0, Size.X, Size.Y), "Ui/block");

    protected override Button BuildRow(string option, bool isSelected) => new ListRow(isSelected)
    {
        Content = [new Label(option, TextRoles.Name) { Width = Length.Fill, Align = At.Left }],
    };

    protected override Element BuildList(IReadOnlyList<Button> rows) => new Panel(8) { Padding = new Edges(28, 30, 28, 38), Content = [.. rows] };

    /// <summary>
    /// The range check covers an empty list and an index of -1, for which the label is left blank.
    /// </summary>
    protected override void OnSelected() => label.Text = Selected >= 0 && Selected < Options.Count ? Options[Selected] : "";
}

/// <summary>A slider with a button on a thread.</summary>
public sealed class ValueSlider : Slider
{
    private const float Knob = 84;

    public ValueSlider(Action<float>? changed = null)
        : base(changed)
    {
        Width = Length.Fill;
        Height = 96;
        // Half a knob at either end keeps the whole knob inside the control when Share is 0 or 1.
        Inset = Knob / 2;
    }

    protected override void Paint(Painter painter)
    {
        var groove = new Rect(0, (Size.Y - 40) / 2, Size.X, 40);
        // At a width of 500 and a Share of 0.25 this is 42 + 416 * 0.25 = 146.
        float middle = Inset + ((Size.X - (2 * Inset)) * Share);
        Groove.Paint(painter, groove);
        // The bar ends at middle + 7, underneath the knob, which is drawn afterwards and hides
        // that end.
        painter.Draw(painter.Pictures.Get("Ui/pill"), new Rect(7, groove.Y + 7, middle, 26), Palette.Gold);
        painter.Draw(painter.Pictures.Get("Ui/knob"), new Rect(middle - (Knob / 2), (Size.Y - Knob) / 2, Knob, Knob), Color.White);
    }
}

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
            // The gold block lies under the groove, which is then drawn 4 smaller on each side, so
            // a gold rim marks the focus.
            painter.Draw(painter.Pictures.Get("Ui/block"), whole, Palette.Gold);
            whole = whole.Shrink(4);
        }

        Groove.Paint(painter, whole, "Ui/block");
    }
}

/// <summary>The dark sunken ground of bars, fields and switches.</summary>
internal static class Groove
{
    /// <summary>
    /// Paints three layers of one shape, so the order matters: the outline, a darker inside 5 in
    /// from it, and the ground 5 lower still. That leaves a strip of Palette.Night along the top,
    /// like a shadow. For a groove 68 high the inner layers are 58 and 53 high.
    /// </summary>
    public static void Paint(Painter painter, Rect whole, string shape = "Ui/pill", float corner = 1)
    {
        Picture picture = painter.Pictures.Get(shape);
        painter.Draw(picture, whole, Palette.Outline, corner);
        Rect inside = whole.Shrink(5);
        painter.Draw(picture, inside, Palette.Night, corner);
        painter.Draw(picture, inside with { Y = inside.Y + 5, Height = inside.Height - 5 }, Palette.Dusk, corner);
    }
}
