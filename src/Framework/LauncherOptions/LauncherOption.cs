using Brightloom.Engine.Frame;

namespace Brightloom.Framework.LauncherOptions;

/// <summary>
/// A choice that developers have before the game starts. Derive from <see cref="LauncherOption{T}"/>, mark the class with
/// <see cref="Keystave.Modules.InstallAttribute"/>, and the launcher shows it.
/// </summary>
public abstract class LauncherOption
{
    /// <summary>Hidden, and not applied, until a box of its own is ticked.</summary>
    public virtual bool IsOptional => false;

    /// <summary>Its row, the same each time.</summary>
    public abstract LauncherItem GetItem();

    /// <summary>When the developer has chosen: for what the services find when they begin.</summary>
    public virtual void BeforeServices(GameLoop loop)
    {
    }

    /// <summary>During the launch, with all injected members there. What a module needs to know earlier it asks <see cref="ILauncherOptionsHolder"/> for.</summary>
    internal abstract void Apply();
}

/// <inheritdoc/>
public abstract class LauncherOption<T> : LauncherOption
    where T : LauncherItem
{
    private T? item;

    /// <summary>With what the developer has chosen.</summary>
    public T Item => item ?? throw new InvalidOperationException($"{GetType().Name} wasn't shown yet: call {nameof(GetItem)} first.");

    public sealed override LauncherItem GetItem() => item ??= CreateItem();

    protected abstract T CreateItem();

    protected virtual void Apply(T chosen)
    {
    }

    internal sealed override void Apply()
    {
        if (Item.IsEnabled)
        {
            Apply(Item);
        }
    }
}
