namespace Brightloom.Framework.Sound.Loading;

/// <summary>Brings groups of sounds into memory, each once: "Battle", "Ui", or a single piece as "Music/lobby".</summary>
public interface ISoundLoader
{
    void Preload(IEnumerable<string> groups);

    void Load(string group);

    /// <summary>It is loaded again when one of its sounds is played.</summary>
    void Unload(string group);
}
