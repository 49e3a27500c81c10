/*
 * Answers from two lists whether a wave's start or a named event should be held back. Both lists
 * start empty, and an empty list holds nothing back.
 */
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Meta.Trials;
using Keystave.Configuration;

namespace Brightloom.Vantra.Analytics.Runs;

/// <summary>What isn't worth a report.</summary>
[Config("analytics_blacklist", typeof(WaveAnalyticsConfig))]
public interface IWaveAnalyticsConfig
{
    bool ShouldSendWaveStartFor(string episodeId);

    bool ShouldIgnoreInMode(string eventName, BattleMode mode);
}

public sealed class WaveAnalyticsConfig : ConfigFile, IWaveAnalyticsConfig
{
    /// <summary>Episodes whose waves are not reported one by one.</summary>
    public IReadOnlyList<string> WaveStartedEpisodesBlacklist { get; set; } = [];

    /// <summary>Events that trials don't report.</summary>
    public IReadOnlyList<string> TrialsEventsBlacklist { get; set; } = [];

    public bool ShouldSendWaveStartFor(string episodeId) => !WaveStartedEpisodesBlacklist.Contains(episodeId);

    /// <summary>
    /// Both conditions must hold, so outside trials a listed event still goes out.
    /// </summary>
    public bool ShouldIgnoreInMode(string eventName, BattleMode mode) => mode is TrialsBattleMode && TrialsEventsBlacklist.Contains(eventName);
}
