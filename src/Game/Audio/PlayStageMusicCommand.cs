using Keystave.Commands;
using Keystave.Injection;

namespace Brightloom.Vantra.Audio;

/// <summary>Plays what belongs to a stage, or what all stages have in common.</summary>
public sealed class PlayStageMusicCommand(string stageName) : ExecutableCommand
{
    [Inject]
    private ISoundProvider Sounds { get; set; } = null!;

    protected override void ExecuteInternal()
    {
        Sounds.TryPlaySound(stageName + ".ambience");
        if (!Sounds.TryPlaySound(stageName))
        {
            Sounds.TryPlaySound("episode.default_music");
        }
    }
}
