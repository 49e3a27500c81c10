using Brightloom.Framework.Sound.Loading;

namespace Brightloom.Framework.Sound;

/// <summary>Keeps the sound service that the launch has found.</summary>
public sealed class SoundServiceProvider(ISoundLoaderRegistry loaders) : ISoundServiceProvider, ISoundServiceRegistry
{
    public ISoundService? Service { get; private set; }

    public void RegisterService(ISoundService service)
    {
        Service = service;
        loaders.RegisterLoader(service.SoundLoader);
    }
}
