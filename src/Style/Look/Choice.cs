/*
 * Shows the selected option in a field and supplies the look of the list that drops from it.
 * BuildRow turns an option into a ListRow, BuildList puts the rows into a Panel, and OnSelected
 * copies the selected option into the label.
 */
namespace Brightloom.Vantra.Look;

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
        // Has to come after Content, where label is created; it fills in the option selected at
        // the start.
        OnSelected();
    }

    protected override void Paint(Painter painter) => Groove.Paint(painter, new Rect(0, 0, Size.X, Size.Y), "Ui/block");

    protected override Button BuildRow(string option, bool isSelected) => new ListRow(isSelected)
    {
        Content = [new Label(option, TextRoles.Name) { Width = Length.Fill, Align = At.Left }],
    };

    protected override Element BuildList(IReadOnlyList<Button> rows) => new Panel(8) { Padding = new Edges(28, 30, 28, 38), Content = [.. rows] };

    /// <summary>
    /// An index outside the list gives an empty label: with three options, both -1 and 3 do.
    /// </summary>
    protected override void OnSelected() => label.Text = Selected >= 0 && Selected < Options.Count ? Options[Selected] : "";
}
