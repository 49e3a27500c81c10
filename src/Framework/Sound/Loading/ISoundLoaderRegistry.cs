/*
 * Takes the loader that does the actual loading for SoundLoader.
 */
namespace Brightloom.Framework.Sound.Loading;

public interface ISoundLoaderRegistry
{
    void RegisterLoader(ISpecificSoundLoader loader);
}
