namespace Brightloom.Vantra.Meta.Watch;

/// <summary>What a minute of the watch brings, by the last episode that the player opened.</summary>
[Config("watch", typeof(WatchConfig))]
public interface IWatchConfig
{
    int GetGoldIncomePerMinute(int episode);

    int GetExpIncomePerMinute(int episode);
}
