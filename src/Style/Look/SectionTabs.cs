namespace Brightloom.Vantra.Look;

/// <summary>The parts of one page, side by side above it.</summary>
public sealed class SectionTabs : Row
{
    public SectionTabs(params ReadOnlySpan<string> names)
        : base(10)
    {
        Width = Length.Fill;
        Height = 104;
        var tabs = new SectionTab[names.Length];
        for (int i = 0; i < names.Length; i++)
        {
            tabs[i] = Attach(new SectionTab(names[i]));
        }

        Group = new TabGroup(tabs);
    }

    public TabGroup Group { get; }
}
