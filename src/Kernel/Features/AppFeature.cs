using Keystave.Modules;

namespace Keystave.Features;

/// <summary>
/// A named part of the application that can be switched off. Services ask <see cref="IsSuspended"/> each time before they
/// do the feature's work.
/// </summary>
public abstract class AppFeature
{
    private bool? suspended;

    public virtual bool SupportsSuspension => false;

    /// <summary>What a store that remembers suspensions starts with.</summary>
    public virtual bool DefaultSuspensionValue => false;

    /// <summary>Whether the switch outlives the developer's reset of the save.</summary>
    public virtual bool DoNotResetValueWithSave => false;

    public virtual bool IsActiveByDefault => true;

    public abstract string Id { get; }

    public bool IsSuspended => suspended ?? !IsActiveByDefault;

    public virtual void SetSuspendedTo(bool value)
    {
        if (!SupportsSuspension)
        {
            throw new KeystaveException($"Feature {GetType().Name} doesn't support suspension");
        }

        suspended = value;
    }
}
