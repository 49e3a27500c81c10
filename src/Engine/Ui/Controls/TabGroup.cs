namespace Brightloom.Engine.Ui.Controls;

/// <summary>Several toggles of which exactly one is on, and the pages that belong to them.</summary>
public sealed class TabGroup
{
    private readonly IReadOnlyList<Toggle> tabs;

    public TabGroup(IReadOnlyList<Toggle> tabs)
    {
        this.tabs = tabs;
        for (int i = 0; i < tabs.Count; i++)
        {
            int index = i;
            tabs[i].StaysOn = true;
            tabs[i].Group = this;
            tabs[i].Changed += _ =>
            {
                Selected = index;
                Changed.Raise(index);
            };
        }

        Selected = 0;
    }

    /// <summary>The player chose another one; setting <see cref="Selected"/> is silent.</summary>
    public event Action<int>? Changed;

    /// <summary>Each is seen while the tab of the same index is on.</summary>
    public IReadOnlyList<Element> Pages
    {
        get;
        set
        {
            field = value;
            ShowPage();
        }
    } = [];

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

            ShowPage();
        }
    }

    /// <summary>The one that is on.</summary>
    internal Toggle Tab => tabs[Selected];

    /// <summary>What is seen now; null for tabs without pages.</summary>
    internal Element? Page => Pages.ElementAtOrDefault(Selected);

    private void ShowPage()
    {
        for (int i = 0; i < Pages.Count; i++)
        {
            Pages[i].Active = i == Selected;
        }
    }
}
