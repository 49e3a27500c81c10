namespace Brightloom.Engine.Ui.Controls;

/// <summary>Several toggles of which exactly one is on, and the pages that belong to them.</summary>
public sealed class TabGroup
{
    private readonly IReadOnlyList<Toggle> tabs;
    private readonly IReadOnlyList<Element> pages;

    /// <param name="pages">Shown with the tab of the same index; may be fewer or none.</param>
    public TabGroup(IReadOnlyList<Toggle> tabs, IReadOnlyList<Element>? pages = null, int selected = 0)
    {
        this.tabs = tabs;
        this.pages = pages ?? [];
        for (int i = 0; i < tabs.Count; i++)
        {
            int index = i;
            tabs[i].StaysOn = true;
            tabs[i].Changed += _ =>
            {
                Selected = index;
                Changed?.Invoke(index);
            };
        }

        Selected = selected;
    }

    /// <summary>The player chose another one; setting <see cref="Selected"/> is silent.</summary>
    public event Action<int>? Changed;

    public int Selected
    {
        get;
        set
        {
            field = value;
            for (int i = 0; i < tabs.Count; i++)
            {
                tabs[i].IsOn = i == value;
            }

            for (int i = 0; i < pages.Count; i++)
            {
                pages[i].Active = i == value;
            }
        }
    }
}
