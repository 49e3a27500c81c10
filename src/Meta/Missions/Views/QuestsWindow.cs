/*
 * Shows three quest lists, daily, weekly and achievements, each as a tab with its own page. Build
 * puts them into one array, and labels, badges, pages and the selected index all go by position in
 * it. Each tab's badge follows the Updated event of its list for as long as its component lives.
 */
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.UI.Widgets;

namespace Brightloom.Vantra.Meta.Missions.Views;

/// <summary>The town's notice board: what is to be done today, this week and for good.</summary>
public sealed class QuestsWindow(IReadOnlyList<IMissionsProvider> missions, IAchievementsProvider achievements) : Window
{
    private const float PageHeight = 1380;

    protected override Element Build()
    {
        // Keep this order in step with the labels below, because tabs and lists are paired by
        // position alone.
        IQuestsProvider[] lists = [KindOf(MissionType.Daily), KindOf(MissionType.Weekly), achievements];
        var tabs = new SectionTabs(Localize.Key("quests.daily"), Localize.Key("quests.weekly"), Localize.Key("quests.achievements"));
        foreach ((SceneObject tab, IQuestsProvider list) in tabs.Children.Zip(lists))
        {
            tab.Add(new QuestsNotificationIcon(tab.Attach(new Badge()), list));
        }

        Element[] pages = [.. lists.Select(BuildPage)];
        tabs.Group.Pages = pages;
        // FindIndex gives -1 if nothing can be claimed, which Max turns into 0, the daily tab. If
        // just the weekly list has something, the window opens on 1.
        tabs.Group.Selected = Math.Max(0, Array.FindIndex(lists, list => list.HasAnyItemsToClaim));
        return new WindowPanel(Localize.Key("quests.header"), Close, spacing: 28)
        {
            Content = [tabs, new Element { Width = Length.Fill, Height = PageHeight, Content = pages }],
        };
    }

    protected override void OnBackgroundClick() => Close();

    private static Column BuildPage(IQuestsProvider quests)
    {
        // Null for a list that is no IMissionsProvider; its page then has neither countdown nor
        // chests.
        var missions = quests as IMissionsProvider;
        return new Column(24)
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Content =
            [
                missions is null ? null : new MissionsRefreshTimer(missions, "timer.EventEnds.Generic"),
                missions is null ? null : new MissionChestsPanel(missions),
                new ScrollView
                {
                    Width = Length.Fill,
                    Height = Length.Fill,
                    Content = [new Column(16) { Width = Length.Fill, Anchor = At.Top, Logic = [new QuestsContainer(quests)] }],
                },
            ],
        };
    }

    /// <summary>
    /// First throws if no provider of that type is registered.
    /// </summary>
    private IMissionsProvider KindOf(MissionType type) => missions.First(kind => kind.Type == type);
}

/// <summary>Counts down to the end of some missions.</summary>
internal sealed class MissionsRefreshTimer : Label
{
    /// <param name="key">Of a text in which "{0}" is the time left.</param>
    public MissionsRefreshTimer(IMissionsProvider missions, string key)
        : base("", TextRoles.SmallValue) =>
        Logic = [new AutoRefreshableText(() => Localize.Key(key, missions.NextRefreshTime.ToDaysHoursMinutesSecondsString()))];
}

/// <summary>Shows a badge while something in a list can be claimed.</summary>
internal sealed class QuestsNotificationIcon(Badge badge, IQuestsProvider quests) : Component
{
    protected override void OnCreated()
    {
        quests.Updated += Refresh;
        // The event tells only of later changes, so the badge needs its first state here.
        Refresh();
    }

    /// <summary>
    /// Without this the provider would keep the component alive and go on calling it.
    /// </summary>
    protected override void OnDestroyed() => quests.Updated -= Refresh;

    private void Refresh() => badge.Active = quests.HasAnyItemsToClaim;
}
