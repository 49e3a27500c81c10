namespace Brightloom.Vantra.Tools;

/// <summary>A name on the left, and on the right what it names.</summary>
internal class NamedRow : Row
{
    public NamedRow(string name, params ReadOnlySpan<Element> controls)
        : base(spacing: 20)
    {
        Width = Length.Fill;
        Attach(new Label(name, TextRoles.Name) { Width = Length.Fill, Align = At.Left });
        foreach (Element control in controls)
        {
            Attach(control);
        }
    }
}
