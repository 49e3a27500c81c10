namespace Brightloom.Framework.Triggers;

/// <summary>One trigger.</summary>
/// <param name="CooldownSeconds">How long it rests after it set something off.</param>
/// <param name="MaxEvents">How many events one pull may set off; 0 for any number.</param>
public sealed record TriggerConfig(string Id, int CooldownSeconds, int MaxEvents);
