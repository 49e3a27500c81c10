namespace Brightloom.Framework.Triggers;

/// <summary>Binds a triggerable to a trigger.</summary>
/// <param name="Event">The id of the triggerable.</param>
/// <param name="IsTriggeredBy">The id of the trigger.</param>
/// <param name="WithPriority">Lower ones run first, equal ones in the order of the file.</param>
/// <param name="FromSession">It is left out in the sessions before this one.</param>
public sealed record TriggerableConfig(string Event, string IsTriggeredBy, int WithPriority = 0, int FromSession = 0);
