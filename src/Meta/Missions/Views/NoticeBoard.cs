using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Audio;
using Brightloom.Vantra.Meta.Features;

namespace Brightloom.Vantra.Meta.Missions.Views;

/// <summary>The town's notice board beside the gate. A mark on it says that something has been earned.</summary>
public sealed class NoticeBoard : Button
{
    public NoticeBoard()
    {
        var badge = new Badge();
        Content = [new Image("Lobby/notice-board", 170), badge];
        Logic = [new TapButton(), new WindowOpener<QuestsWindow>(), new Alert(badge), new FeatureAnchor("tasks")];
    }

    protected override void OnPressure() => Scale = new(1 - (0.06f * Pressure));

    private sealed class Alert(Badge badge) : Component
    {
        [Inject]
        private IReadOnlyList<IMissionsProvider> Missions { get; set; } = [];

        [Inject]
        private IAchievementsProvider Achievements { get; set; } = null!;

        protected override void OnCreated() =>
            Object.Add(new QuestsNotificationIcon(badge, [.. Missions.Where(kind => kind.Type != MissionType.SevenDays), Achievements]));
    }
}

/// <summary>Shows a badge while there is something to be claimed.</summary>
internal sealed class QuestsNotificationIcon(Badge badge, params IReadOnlyList<IQuestsProvider> quests) : Component
{
    protected override void OnCreated()
    {
        foreach (IQuestsProvider provider in quests)
        {
            provider.Updated += Refresh;
        }

        Refresh();
    }

    protected override void OnDestroyed()
    {
        foreach (IQuestsProvider provider in quests)
        {
            provider.Updated -= Refresh;
        }
    }

    private void Refresh() => badge.Active = quests.Any(provider => provider.HasAnyItemsToClaim);
}

/// <summary>The notice board opens with the third episode; what the player did before counts as well.</summary>
[MetaFeature]
internal sealed class TaskHubMetaFeature : MetaFeatureByEpisode
{
    public override string Id => "tasks";

    public override int UnlockInEpisode => 3;
}
