using Keystave.Commands;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Sound;

/// <summary>On the one <see cref="ISoundService"/> of the game.</summary>
public sealed class SoundServiceAttribute : KeystaveAttribute;

public interface ISoundServiceProvider
{
    /// <summary>Null until the launch has prepared the sound.</summary>
    ISoundService? Service { get; }
}

public interface ISoundServiceRegistry
{
    void RegisterService(ISoundService service);
}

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

/// <summary>Finds the sound service and gives it the player's switches.</summary>
public sealed class PrepareSoundCommands(
    IAttributedInstancesFactory<SoundServiceAttribute, ISoundService> services, ISoundServiceRegistry registry, ISound sound) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        registry.RegisterService(services.GetInstances().First());
        sound.Initialize();
    }
}
