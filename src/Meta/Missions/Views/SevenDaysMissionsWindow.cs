/*
 * Shows seven day tabs above one mission list, which is filled anew for the selected day. While
 * the window is open, each update of the missions refreshes the tabs and may move the selection to
 * a day with a reward to claim. The end of the event closes the window. Days count from 1 and tab
 * indices from 0, so code that crosses between them adds or subtracts one.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Missions.Views;

/// <summary>A newcomer's first seven days side by side, with the missions of one of them.</summary>
public sealed class SevenDaysMissionsWindow(ISevenDaysMissionsProvider missions) : Window
{
    private const float ListHeight = 930;
    private readonly SevenDayMissionDayButtonTab[] days = [.. Enumerable.Range(1, 7).Select(day => new SevenDayMissionDayButtonTab(day))];
    private TabGroup group = null!;
    private QuestsContainer container = null!;
    private ScrollView list = null!;

    private int Day => group.Selected + 1;

    protected override Element Build()
    {
        group = new TabGroup(days);
        // ShowDay uses the container and the list, so both must be set before the selection
        // changes below.
        group.Changed += _ => ShowDay();
        // Day is read whenever the function is called, so one container serves all seven days.
        container = new QuestsContainer(missions, () => missions.GetMissions(Day));
        list = new ScrollView
        {
            Width = Length.Fill,
            Height = ListHeight,
            Content = [new Column(16) { Width = Length.Fill, Anchor = At.Top, Logic = [container] }],
        };
        RefreshTabs();
        // An OpenedDay of 3 selects index 2; 0 is raised to 1 and selects the first tab.
        group.Selected = Math.Max(missions.OpenedDay, 1) - 1;
        // Comes after the selection above, since it leaves that day only if nothing can be claimed
        // there.
        GoToWhatCanBeClaimed();
        return new WindowPanel(Localize.Key("sevenDays.header"), Close, spacing: 28)
        {
            Content =
            [
                new MissionsRefreshTimer(missions, "timer.EventEnds.FreshmanFreebies"),
                new MissionChestsPanel(missions),
                new Row(8) { Width = Length.Fill, Content = days },
                list,
            ],
        };
    }

    protected override void Initialize()
    {
        missions.Updated += Refresh;
        missions.EventEnded += Close;
    }

    protected override void BeforeClosing()
    {
        // Undoes Initialize, so that the longer-lived provider doesn't call a closed window.
        missions.Updated -= Refresh;
        missions.EventEnded -= Close;
    }

    protected override void OnBackgroundClick() => Close();

    private void Refresh()
    {
        RefreshTabs();
        // ShowDay scrolls to the top, so it runs only after a move to another day; otherwise the
        // player keeps their place.
        if (GoToWhatCanBeClaimed())
        {
            ShowDay();
        }
    }

    private void RefreshTabs()
    {
        foreach (SevenDayMissionDayButtonTab tab in days)
        {
            bool isOpen = missions.DayOpened(tab.Day);
            IReadOnlyList<Mission> ofDay = missions.GetMissions(tab.Day);
            // All also holds for an empty list, so an open day without missions shows as
            // completed.
            tab.Show(isLocked: !isOpen, isAlerted: HasAnythingToClaim(tab.Day), isCompleted: isOpen && ofDay.All(mission => mission.IsClaimedAllRewards));
        }
    }

    /// <summary>True if that is another day; who looks at a day that has something stays there.</summary>
    private bool GoToWhatCanBeClaimed()
    {
        // Find takes the earliest day. With day 2 selected and empty-handed, and rewards on days 4
        // and 6, day 4 is next and index 3 gets selected.
        if (HasAnythingToClaim(Day) || Array.Find(days, tab => HasAnythingToClaim(tab.Day)) is not { } next)
        {
            return false;
        }

        group.Selected = next.Day - 1;
        return true;
    }

    /// <summary>
    /// A closed day doesn't count, whatever its missions say.
    /// </summary>
    private bool HasAnythingToClaim(int day) => missions.DayOpened(day) && missions.GetMissions(day).Any(mission => mission.HasNotClaimedReward);

    private void ShowDay()
    {
        container.Refresh();
        list.ScrollTo(0, seconds: 0);
    }
}

/// <summary>One of the seven days.</summary>
internal sealed class SevenDayMissionDayButtonTab : Toggle
{
    private readonly Label number;
    private readonly Icon locker = new("Ui/lock", 56);
    private readonly Icon completed = new("Ui/check", 48) { Anchor = At.BottomRight, Offset = new(10, 12) };
    private readonly Badge alert = new();

    public SevenDayMissionDayButtonTab(int day)
    {
        Day = day;
        Width = Length.Fill;
        Height = 112;
        Add(new ToggleSound("tab", "tab"));
        Content = [number = new Label($"{day}", TextRoles.Heading), locker, completed, alert];
    }

    public int Day { get; }

    /// <summary>
    /// Sets every mark anew, so nothing of an earlier state remains.
    /// </summary>
    public void Show(bool isLocked, bool isAlerted, bool isCompleted)
    {
        Interactable = !isLocked;
        number.Opacity = isLocked ? 0.35f : 1;
        locker.Active = isLocked;
        completed.Active = isCompleted;
        alert.Active = isAlerted;
    }

    protected override void Paint(Painter painter)
    {
        var whole = new Rect(0, 0, Size.X, Size.Y);
        Picture block = painter.Pictures.Get("Ui/block");
        painter.Draw(block, whole, Palette.Outline);
        // The 6 units left free on each side show the outline drawn before. Being chosen outranks
        // being hovered.
        painter.Draw(block, whole.Shrink(6), IsOn ? Palette.ChosenTab : IsHovered && IsUsable ? Palette.PanelEdge : Palette.Raised);
    }
}
