using Keystave.Modules;

namespace Brightloom.Framework.Analytics.Trackers;

/// <summary>On an <see cref="AnalyticsEventTracker"/> that the launch creates.</summary>
public sealed class AnalyticsPlatformAttribute : KeystaveAttribute;
