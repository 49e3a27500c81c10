using Keystave.Modules;

namespace Brightloom.Framework.Analytics;

/// <summary>On a <see cref="BaseAnalyticsEventRouter"/> that the launch creates.</summary>
public sealed class AnalyticsEventRouterAttribute : KeystaveAttribute;
