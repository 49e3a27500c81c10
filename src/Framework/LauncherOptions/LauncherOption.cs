namespace Brightloom.Framework.LauncherOptions;

/// <summary>
/// A choice that developers have before the game starts. Derive from <see cref="LauncherOption{T}"/>, mark the class with
/// <see cref="Keystave.Modules.InstallAttribute"/>, and the launcher shows it.
/// </summary>
public abstract class LauncherOption
{
    /// <summary>Hidden, and not applied, until a box of its own is ticked.</summary>
    public virtual bool IsOptional => false;

    /// <summary>A fresh row.</summary>
    public abstract LauncherItem GetItem();

    /// <summary>During the launch, with all injected members there. What a module needs to know earlier it asks <see cref="ILauncherOptionsHolder"/> for.</summary>
    internal abstract void Apply();
}
