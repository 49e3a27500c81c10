using Brightloom.Vantra.Meta.Rewards.Model;
using Keystave.Configuration;

namespace Brightloom.Vantra.Tutorial;

/// <summary>The night that a new player begins with.</summary>
[Config("tutorial_episode", typeof(TutorialEpisodeConfig))]
public interface ITutorialEpisodeConfig
{
    bool Enabled { get; }

    /// <summary>Of its episode.</summary>
    string StageId { get; }

    int PlayerHealth { get; }

    int PlayerAttack { get; }

    /// <summary>For the night, however it ends.</summary>
    IReadOnlyList<RewardConfig> Rewards { get; }
}

/// <inheritdoc cref="ITutorialEpisodeConfig"/>
public sealed class TutorialEpisodeConfig : ConfigFile, ITutorialEpisodeConfig
{
    public bool Enabled { get; set; }

    public string StageId { get; set; } = "";

    public int PlayerHealth { get; set; }

    public int PlayerAttack { get; set; }

    public IReadOnlyList<RewardConfig> Rewards { get; set; } = [];
}

/// <summary>How the places of the lobby introduce themselves.</summary>
[Config("tutorial_lobby", typeof(TutorialLobbyConfig))]
public interface ITutorialLobbyConfig
{
    bool Enabled { get; }

    /// <summary>The item in the first chest.</summary>
    string PresetEquipment { get; }

    /// <summary>How long the watchman has already gathered when the player first meets him.</summary>
    TimeSpan WatchTime { get; }
}

/// <inheritdoc cref="ITutorialLobbyConfig"/>
public sealed class TutorialLobbyConfig : ConfigFile, ITutorialLobbyConfig
{
    public bool Enabled { get; set; }

    public string PresetEquipment { get; set; } = "";

    public TimeSpan WatchTime { get; set; }
}
