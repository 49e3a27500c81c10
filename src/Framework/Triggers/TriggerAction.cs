namespace Brightloom.Framework.Triggers;

/// <summary>Something that one trigger sets off.</summary>
/// <param name="Cooldown">How long it rests after it ran, whichever trigger set it off.</param>
/// <param name="FromSession">It is left out in the sessions before this one.</param>
public readonly record struct TriggerAction(ITriggerable Triggerable, TimeSpan Cooldown, int FromSession);
