using Keystave.Commands;
using Keystave.Injection;

namespace Brightloom.Framework.Sound;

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
