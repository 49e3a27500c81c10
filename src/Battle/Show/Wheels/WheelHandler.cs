using Brightloom.Engine.Scenes;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Audio;

namespace Brightloom.Vantra.Battle.Show.Wheels;

/// <summary>Makes a party of it: other music, and a window in which the wheel turns.</summary>
public sealed class WheelHandler(IWindowBuilder windows, ISoundProvider sounds, SoundTable table, IStageProvider stages, BossInfoProvider boss)
    : IWheelHandler
{
    private const string Music = "wof_music";

    /// <summary>What is played in the fight at the moment.</summary>
    private string FightMusic => boss.IsFighting ? "boss_music"
        : stages.GetStage() is { } level && table.Sounds.ContainsKey(level.Name) ? level.Name
        : "episode.default_music";

    public async Task Show(Wheel wheel, Selection selection)
    {
        string before = FightMusic;
        sounds.TryPauseSound(before);
        sounds.TryPlaySound(Music);
        try
        {
            WheelWindow window = windows.Open(new WheelWindow.Options(wheel.Name, selection));
            Scene stage = window.Object.Scene!;
            await window.WaitForClosed();
            if (!stage.Exists)
            {
                throw new OperationCanceledException($"The run ended before the {wheel.Name} had given anything.");
            }
        }
        finally
        {
            sounds.TryStopSound(Music);
            sounds.TryResumeSound(before);
        }
    }
}
