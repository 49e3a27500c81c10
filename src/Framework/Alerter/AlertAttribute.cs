using Keystave.Modules;

namespace Brightloom.Framework.Alerter;

/// <summary>On an <see cref="IAlerter"/> that is created at the start of the game.</summary>
public sealed class AlertAttribute : KeystaveAttribute;
