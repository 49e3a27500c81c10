using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Meta.Missions;

/// <summary>Leads the player to where a quest can be done.</summary>
public interface IQuestRouting
{
    /// <summary>False for those that can't be done anywhere, such as to come back tomorrow.</summary>
    bool HasRoute(Quest quest);

    void Navigate(Quest quest);
}

/// <inheritdoc cref="IQuestRouting"/>
internal sealed class QuestRouting(IQuestRoutingConfig config, IWindowCloser windows, ILobbyTabsSwitcher tabs) : IQuestRouting
{
    public bool HasRoute(Quest quest) => config.GetRoute(quest.Id) is not null;

    public void Navigate(Quest quest)
    {
        if (config.GetRoute(quest.Id) is not { } tab)
        {
            Log.Error($"wrong route for {quest.Id}");
            return;
        }

        // What was just claimed is still on its way.
        windows.CloseAllExcept<RewardsAnimationCanvas>();
        tabs.SwitchTo(tab);
    }
}

[Config("tasks_routing", typeof(QuestRoutingConfig), LocalOnly = true)]
public interface IQuestRoutingConfig
{
    /// <summary>Null if no route fits.</summary>
    LobbyTabType? GetRoute(string questId);
}

public sealed class QuestRoutingConfig : ConfigFile, IQuestRoutingConfig
{
    /// <summary>By a part of the quests' ids. The first one that fits counts.</summary>
    public OrderedDictionary<string, LobbyTabRoute> Routes { get; set; } = [];

    public LobbyTabType? GetRoute(string questId) =>
        Routes.FirstOrDefault(route => questId.Contains(route.Key, StringComparison.Ordinal)).Value?.Tab;
}

public sealed class LobbyTabRoute
{
    public LobbyTabType Tab { get; set; }
}

[Install]
internal sealed class QuestsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) => services.Add<IQuestRouting>().ImplementedBy<QuestRouting>().AsSingleton();
}
