namespace Brightloom.Framework.Analytics.Properties;

/// <summary>Everything that was ever reported about this player, each property with its last value.</summary>
public interface IAnalyticsDataProvider
{
    IReadOnlyList<UserPropertyData> UserProperties { get; }
}
