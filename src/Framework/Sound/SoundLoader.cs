namespace Brightloom.Framework.Sound;

/// <summary>Brings groups of sounds into memory, each once: "Battle", "Ui", or a single piece as "Music/lobby".</summary>
public interface ISoundLoader
{
    void Preload(IEnumerable<string> groups);

    void Load(string group);

    /// <summary>It is loaded again when one of its sounds is played.</summary>
    void Unload(string group);
}

public interface ISoundLoaderRegistry
{
    void RegisterLoader(ISpecificSoundLoader loader);
}

/// <summary>How one sound service loads; others use <see cref="ISoundLoader"/>.</summary>
public interface ISpecificSoundLoader
{
    void Load(string group);

    void Unload(string group);
}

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
