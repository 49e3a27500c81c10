/*
 * Remembers which groups are loaded, so the registered loader gets one Load per group until that
 * group is unloaded.
 */
namespace Brightloom.Framework.Sound.Loading;

/// <inheritdoc cref="ISoundLoader"/>
public sealed class SoundLoader : ISoundLoader, ISoundLoaderRegistry
{
    private readonly HashSet<string> loadedGroups = [];
    private ISpecificSoundLoader? loader;

    public void RegisterLoader(ISpecificSoundLoader loader) => this.loader = loader;

    public void Preload(IEnumerable<string> groups)
    {
        foreach (string group in groups)
        {
            Load(group);
        }
    }

    public void Load(string group)
    {
        // The order matters: without a loader the group isn't marked, so a later call can still
        // load it.
        if (loader is not null && loadedGroups.Add(group))
        {
            loader.Load(group);
        }
    }

    public void Unload(string group)
    {
        if (loadedGroups.Remove(group))
        {
            loader?.Unload(group);
        }
        else
        {
            Log.Warning($"Sound group {group} was not loaded. Skip unloading");
        }
    }
}
