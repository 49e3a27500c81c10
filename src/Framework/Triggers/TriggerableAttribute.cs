using Keystave.Modules;

namespace Brightloom.Framework.Triggers;

/// <summary>On a <see cref="Triggerable"/>: it is created at launch, and the configuration "triggerables" says what sets it off.</summary>
public sealed class TriggerableAttribute : KeystaveAttribute;
