/*
 * Ties an option to a typed row: GetItem creates and keeps it, Item hands it out, and Apply passes
 * it on if it is enabled.
 */
namespace Brightloom.Framework.LauncherOptions;

/// <inheritdoc/>
public abstract class LauncherOption<T> : LauncherOption
    where T : LauncherItem
{
    private T? item;

    /// <summary>With what the developer has chosen.</summary>
    public T Item => item ?? throw new InvalidOperationException($"{GetType().Name} wasn't shown yet: call {nameof(GetItem)} first.");

    public sealed override LauncherItem GetItem() => item = CreateItem();

    protected abstract T CreateItem();

    protected virtual void Apply(T chosen)
    {
    }

    internal sealed override void Apply()
    {
        // Item throws if GetItem hasn't run, so the row must exist by now.
        if (Item.IsEnabled)
        {
            Apply(Item);
        }
    }
}
