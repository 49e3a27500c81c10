namespace Brightloom.Framework.Sound.Loading;

/// <summary>How one sound service loads; others use <see cref="ISoundLoader"/>.</summary>
public interface ISpecificSoundLoader
{
    void Load(string group);

    void Unload(string group);
}
