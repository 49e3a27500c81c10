using Brightloom.Framework.Sound;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Rules.Bosses;
using Brightloom.Vantra.Battle.Rules.Player;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Stage;

// What is heard of a run besides its battle.

/// <summary>All else sinks when the hero falls, until he stands again.</summary>
internal sealed class SoundDeathListener(BattleRun battle, ISoundProvider sounds) : IStageStartedListener, IReviveRequestListener
{
    public Task OnStageStarted()
    {
        battle.World.Systems.Get<CheckPlayerIsAliveSystem>().GameOver += Fall;
        battle.World.Systems.Get<RevivePlayerSystem>().Revived += _ => Rise();
        return Task.CompletedTask;
    }

    public void OnReviveRequested() => sounds.TryPlaySound("bomb_appear");

    private void Fall()
    {
        sounds.TryPlaySound("death");
        sounds.TryStopSound("pause_snapshot");
        sounds.TryPlaySound("death_snapshot");
    }

    private void Rise()
    {
        sounds.TryPlaySound("revive");
        sounds.TryStopSound("death_snapshot");
    }
}

/// <summary>A boss brings his own music. What is heard of himself, <see cref="Battle.Show.Sounds.BossSoundProvider"/> says.</summary>
internal sealed class SoundBossListener(ISoundProvider sounds, SoundTable table, IStageSelector stages) : IBossFightListener
{
    private string StageMusic => table.StageMusic(stages.Stage!.Id);

    public void OnStartFight()
    {
        sounds.TryPauseSound(StageMusic);
        sounds.TryPlaySound("boss_music");
    }

    public void OnEndFight()
    {
        sounds.TryStopSound("boss_music");
        sounds.TryResumeSound(StageMusic);
    }
}

/// <summary>Greets the skills that have a sound for it. Weapons are heard when they begin to fire.</summary>
internal sealed class SoundSkillActivationListener(ISoundProvider sounds, SoundTable table) : ISkillActivationListener
{
    public void OnActivate(Skill skill, bool fromWheelOfFortune)
    {
        string id = skill.Type + ".activation";
        if (table.Sounds.ContainsKey(id))
        {
            sounds.TryPlaySound(id);
        }
    }

    public void OnDeactivate(Skill skill)
    {
    }
}

/// <summary>The battle is silent while it stands still.</summary>
internal sealed class PauseSoundOnGamePause(ISoundPlayback playback, ISoundProvider sounds) : IGamePauseListener
{
    public void OnPause() => playback.PauseAll();

    public void OnResume()
    {
        playback.ResumeAll();
        sounds.StopPauseSnapshots();
    }
}

/// <summary>Nothing of a run is heard after it, however the player left, and nothing stays paused.</summary>
internal sealed class SoundStageEndPostProcessor(ISoundPlayback playback) : IStageEndPostProcessor, IDisposable
{
    public Task OnStageExited(StageEndReason reason)
    {
        Dispose();
        return Task.CompletedTask;
    }

    public void Dispose()
    {
        playback.StopAll();
        playback.ResumeAll();
    }
}
