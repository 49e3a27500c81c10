using Keystave.Commands;
using Keystave.Injection;

namespace Brightloom.Vantra.Style.Audio;

/// <summary>Plays what belongs to a stage, or what all stages have in common.</summary>
public sealed class PlayStageMusicCommand(string stageName) : ExecutableCommand
{
    [Inject]
    private ISoundProvider Sounds { get; set; } = null!;

    [Inject]
    private SoundTable Table { get; set; } = null!;

    protected override void ExecuteInternal()
    {
        // Asked first: the provider warns of each sound that is missing, and most stages have none of their own.
        string ambience = stageName + ".ambience";
        if (Table.Sounds.ContainsKey(ambience))
        {
            Sounds.TryPlaySound(ambience);
        }

        Sounds.TryPlaySound(Table.StageMusic(stageName));
    }
}

public sealed class StopLobbyMusicCommand(ISoundProvider sounds) : ExecutableCommand
{
    protected override void ExecuteInternal() => sounds.TryStopSound("lobby_music");
}
