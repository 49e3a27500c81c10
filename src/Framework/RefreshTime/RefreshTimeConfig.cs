/*
 * Holds the hours that RefreshTime subtracts before it takes the date.
 */
using Keystave.Configuration;

namespace Brightloom.Framework.RefreshTime;

public sealed class RefreshTimeConfig : ConfigFile, IRefreshTimeConfig
{
    public int HoursToRefresh { get; set; }
}
