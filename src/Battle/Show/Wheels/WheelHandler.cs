/*
 * Pauses the current music, opens the wheel window and completes only once that has closed, when
 * the music goes on.
 */
using Brightloom.Engine.Scenes;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Battle.Show.Wheels;

/// <summary>Makes a party of it: other music, and a window in which the wheel turns.</summary>
public sealed class WheelHandler(IWindowBuilder windows, ISoundProvider sounds, SoundTable table, IStageSelector stages, BossInfoProvider boss)
    : IWheelHandler
{
    private const string Music = "wof_music";

    public async Task Show(Wheel wheel, Selection selection)
    {
        // Kept for the whole wait, so that the track resumed is the one that was paused.
        string before = boss.IsFighting ? "boss_music" : table.StageMusic(stages.Stage?.Id ?? "");
        sounds.TryPauseSound(before);
        sounds.TryPlaySound(Music);
        try
        {
            WheelWindow window = windows.Open(new WheelWindow.Options(wheel.Name, selection));
            // Taken before the wait, to ask afterwards whether the run outlived the window.
            Scene stage = window.Object.Scene!;
            await window.WaitForClosed();
            // Throwing keeps the caller from going on as after a finished wheel.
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
