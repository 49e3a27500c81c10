using Keystave.Modules;

namespace Brightloom.Framework.Analytics.Events;

/// <summary>On an <see cref="AnalyticsEventDataExtensionProvider"/>.</summary>
public sealed class EventDataExtensionAttribute : KeystaveAttribute;
