using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.UI.Widgets;

namespace Brightloom.Vantra.Meta.Missions.Views;

/// <summary>The town's notice board: what is to be done today, this week and for good.</summary>
public sealed class QuestsWindow(IReadOnlyList<IMissionsProvider> missions, IAchievementsProvider achievements) : Window
{
    private const float PageHeight = 1180;

    protected override Element Build()
    {
        IMissionsProvider[] kinds = [missions.First(kind => kind.Type == MissionType.Daily), missions.First(kind => kind.Type == MissionType.Weekly)];
        var tabs = new SectionTabs(Localize.Key("quests.daily"), Localize.Key("quests.weekly"), Localize.Key("quests.achievements"));
        Element[] pages = [.. kinds.Select(BuildPage), BuildList(achievements)];
        tabs.Group.Pages = pages;
        return new WindowPanel(Localize.Key("quests.header"), Close, spacing: 28)
        {
            Content = [tabs, new Element { Width = Length.Fill, Height = PageHeight, Content = pages }],
        };
    }

    protected override void OnBackgroundClick() => Close();

    private static Column BuildPage(IMissionsProvider kind) => new(24)
    {
        Width = Length.Fill,
        Height = Length.Fill,
        Content =
        [
            new Label("", TextRoles.SmallValue)
            {
                Logic = [new AutoRefreshableText(() => Localize.Key("timer.EventEnds.Generic", kind.NextRefreshTime.ToDaysHoursMinutesSecondsString()))],
            },
            new MissionChestsPanel(kind),
            BuildList(kind),
        ],
    };

    private static ScrollView BuildList(IQuestsProvider quests) => new()
    {
        Width = Length.Fill,
        Height = Length.Fill,
        Content = [new Column(16) { Width = Length.Fill, Anchor = At.Top, Logic = [new QuestsContainer(quests)] }],
    };
}
