using Brightloom.Framework.Alerter;
using Brightloom.Vantra.Meta.Features;

namespace Brightloom.Vantra.Meta.Missions.Views;

/// <summary>The notice board calls when something on it has been earned.</summary>
[Alert]
internal sealed class TasksAlerter(IReadOnlyList<IMissionsProvider> missions, IAchievementsProvider achievements)
    : QuestsAlerter(TaskHubMetaFeature.Name, [.. missions.Where(kind => kind.Type != MissionType.SevenDays), achievements]);

/// <summary>So does the calendar of the first seven days.</summary>
[Alert]
internal sealed class SevenDaysMissionsAlerter(ISevenDaysMissionsProvider missions) : QuestsAlerter(SevenDayMissionsMetaFeature.Name, [missions]);

internal abstract class QuestsAlerter : IAlerter
{
    private readonly IReadOnlyList<IQuestsProvider> quests;

    protected QuestsAlerter(string id, IReadOnlyList<IQuestsProvider> quests)
    {
        Id = id;
        this.quests = quests;
        foreach (IQuestsProvider provider in quests)
        {
            provider.Updated += () => AlerterUpdated.Raise();
        }
    }

    public event Action? AlerterUpdated;

    public string Id { get; }

    public bool Alerted => quests.Any(provider => provider.HasAnyItemsToClaim);
}

/// <summary>The notice board opens with the third episode; what the player did before counts as well.</summary>
[MetaFeature]
internal sealed class TaskHubMetaFeature : MetaFeatureByEpisode
{
    public const string Name = "tasks";

    public override string Id => Name;

    public override int UnlockInEpisode => 3;
}
