using Keystave.Configuration;

namespace Brightloom.Framework.RefreshTime;

[Config("refresh_time", typeof(RefreshTimeConfig))]
public interface IRefreshTimeConfig
{
    /// <summary>Hours from midnight UTC to the start of the game's day.</summary>
    int HoursToRefresh { get; }
}
