/*
 * Checks what a game lets the player hear, with a RecordedSound in place of a real device. Start
 * makes a new device and a game on the shared folder, runs PrepareSoundCommands and returns the
 * game with its ISoundPlayback. Tests play what Config builds, pass time with game.Play and read
 * `device.Heard`, which lists names and volumes in percent. Recorded voices do not end by
 * themselves, so a sound leaves that list only when it is stopped, paused or silenced.
 */
using System.Numerics;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Sound;
using Keystave.Commands;

namespace Brightloom.Framework.Tests.Sound;

public class SoundTests
{
    private static readonly SoundConfig Tap = Config("Ui/press");
    private static readonly SoundConfig Hit = Config("Battle/hit");
    private static readonly SoundConfig Song = Config("Music/lobby", (SoundConfig.Limit, 1), (SoundConfig.FadeOut, 1));

    /// <summary>
    /// Shared by the games of one test, so that a second run finds the switches of the first.
    /// </summary>
    private readonly UserFolder folder = UserFolder.Temporary();
    /// <summary>
    /// Replaced by each Start, so voices of an earlier run are not counted.
    /// </summary>
    private RecordedSound device = new();
    private TestGame game = null!;
    private ISoundPlayback playback = null!;

    [Fact]
    public void The_players_switches_hold_at_once_and_in_the_next_run()
    {
        (game, playback) = Start();
        PlayAll();
        Assert.Equal("Music/lobby 100, Battle/hit 100, Ui/press 100", device.Heard);
        game.Resolve<ISound>().ChangeAvailability(SoundGroup.Music, false);
        Assert.Equal("Battle/hit 100, Ui/press 100", device.Heard);
        // Ends the first run's hold on its preferences before the second reads them from the same
        // folder.
        game.Loop.Preferences.Dispose();

        (game, playback) = Start();
        Assert.False(game.Resolve<ISound>().IsEnabled(SoundGroup.Music));
        PlayAll();
        Assert.Equal("Battle/hit 100, Ui/press 100", device.Heard);
    }

    [Fact]
    public void A_pause_holds_only_the_battle_and_sounds_that_begin_meanwhile()
    {
        (game, playback) = Start();
        PlayAll();
        playback.PauseAll();
        Assert.Equal("Music/lobby 100, Ui/press 100", device.Heard);

        playback.Play(Config("Battle/gold"));
        // A pause of its own outlasts ResumeAll: the gold, begun during the general pause, is
        // heard again, while the hit waits for its own Resume.
        playback.Pause(Hit);
        playback.ResumeAll();
        Assert.Equal("Music/lobby 100, Ui/press 100, Battle/gold 100", device.Heard);

        playback.Resume(Hit);
        Assert.StartsWith("Music/lobby 100, Battle/hit 100", device.Heard);
    }

    [Fact]
    public void A_snapshot_turns_parts_of_the_mix_down_gently_while_it_holds()
    {
        (game, playback) = Start();
        PlayAll();
        SoundConfig pause = Config("Snapshots/pause");
        playback.Play(pause);
        game.Play(0.1);
        // Both have sunk to 67 although they end at 45 and 30: they move at the same pace, so the
        // battle takes longer. The snapshot is no voice and is not listed.
        Assert.Equal("Music/lobby 67, Battle/hit 67, Ui/press 100", device.Heard);
        game.Play(0.5);
        Assert.Equal("Music/lobby 45, Battle/hit 30, Ui/press 100", device.Heard);

        game.Resolve<ISoundMute>().Mute();
        Assert.Equal("", device.Heard);
        // Stopped while muted, the snapshot leaves nothing behind: after Unmute all is at 100
        // without any time passing.
        playback.Stop(pause);
        game.Resolve<ISoundMute>().Unmute();
        Assert.Equal("Music/lobby 100, Battle/hit 100, Ui/press 100", device.Heard);
    }

    [Fact]
    public void A_limited_sound_begins_again_when_the_one_before_has_ended()
    {
        (game, playback) = Start();
        playback.Play(Song);
        game.Play(1);
        playback.Play(Song);
        // The limit of one refuses the second start while the first still plays.
        Assert.Single(device.Voices);

        // Stop goes by the path, so another config object will do. The long fade comes from the
        // config the voice began with, as this one has no FadeOut.
        playback.Stop(Config("Music/lobby"));
        playback.Play(Config("Music/lobby", (SoundConfig.Limit, 1)));
        // The old voice no longer counts towards the limit once stopped, even though it is given
        // time to fade.
        Assert.Equal(2, device.Voices.Count);
        Assert.True(device.Voices[0].FadeSeconds > 1);
        playback.StopAll();
        Assert.True(device.Voices[1].FadeSeconds < 0.1f);
    }

    [Fact]
    public void A_crowd_of_the_same_sound_is_heard_as_few()
    {
        (game, playback) = Start();
        for (int frame = 0; frame < 60; frame++)
        {
            for (int i = 0; i < 500; i++)
            {
                playback.Play(Hit);
            }

            game.Play(1 / 60f);
        }

        // 60 frames of 500 make 30,000 calls in one second. Voices keeps each one that ever began,
        // so this bounds the starts, not just what sounds together.
        Assert.InRange(device.Voices.Count, 20, 32);
    }

    [Fact]
    public void A_warning_is_heard_above_any_crowd_and_sinks_only_with_the_whole_battle()
    {
        (game, playback) = Start();
        for (int i = 0; i < 100; i++)
        {
            // A hundred different paths, so a limit on one sound does not thin them out; instead
            // their volume sinks to between 10 and 50 percent.
            playback.Play(Config($"Battle/{i}"));
        }

        playback.Play(Config("Battle/Warnings/boss-warning"));
        game.Play(1);
        Assert.InRange(device.Voices[0].Volume, 0.1f, 0.5f);
        Assert.EndsWith("Battle/Warnings/boss-warning 100", device.Heard);

        game.Resolve<ISoundParameterApplier>().ApplyParameter(new GlobalSoundParameter("Battle", 0.5f));
        playback.Play(Config("Snapshots/pause"));
        game.Play(1);
        // The snapshot leaves the battle 30 percent and the parameter halves that: 0.3 * 0.5 = 15
        // percent. The warning escapes the crowd's reduction but not these two.
        Assert.EndsWith("Battle/Warnings/boss-warning 15", device.Heard);

        playback.PauseAll();
        Assert.Equal("", device.Heard);
    }

    [Fact]
    public void Parameters_reach_the_sound_they_are_bound_to()
    {
        (game, playback) = Start();
        game.Resolve<SoundListener>().Position = new Vector3(10, 0, 0);
        SoundConfig hit = Config("Battle/hit", ("volume", 0.5f), ("pitch", 2), ("spread", 0.1f));
        hit.SpecialParameters.Add(new PositionSoundParameter("#position", new Vector3(5, 3, 0), "Battle/hit"));
        playback.Play(hit);
        playback.Play(Tap);
        // Reaches a sound that is already playing, and only the one with this path.
        game.Resolve<ISoundParameterApplier>().ApplyParameter(new SpecificSoundParameter("volume", 0.25f, "Ui/press"));

        Assert.Equal("Battle/hit 50, Ui/press 25", device.Heard);
        // A spread of 0.1 around pitch 2 allows 1.8 to 2.2, so the exact value differs from play
        // to play.
        Assert.InRange(device.Voices[0].Pitch, 1.8f, 2.2f);
        // The sound is at x 5 and the listener at x 10, so the pan is negative.
        Assert.Equal(-0.6f, device.Voices[0].Pan);

        game.Resolve<ISoundParameterApplier>().ApplyParameter(new GlobalSoundParameter("Battle", 0));
        game.Play(1);
        Assert.Equal("Ui/press 25", device.Heard);
    }

    [Fact]
    public void Groups_are_loaded_once_and_only_for_what_is_played()
    {
        (game, playback) = Start();
        playback.Play(new SoundConfig { Path = "Ui/press", Group = "Ui" });
        playback.Play(new SoundConfig { Path = "Ui/tab", Group = "Ui" });
        playback.Play(new SoundConfig { Path = "Battle/hit", Group = "Battle", Enabled = false });
        playback.Play(new SoundConfig { Group = "Nothing" });

        // The second sound of "Ui" loads nothing more; neither a disabled config nor one without a
        // path loads its group.
        Assert.Equal(["Ui"], device.Loaded);
    }

    [Fact]
    public void One_button_can_switch_sounds_and_music_and_says_goodbye()
    {
        (game, playback) = Start();
        game.Resolve<ISound>().ChangeAvailability(SoundGroup.Music, false);
        var (on, off, button) = (new Element(), new Element(), new Button());
        button.Add(new SoundSettingsButton(Tap, Hit, on, off));
        game.Loop.Scenes.Register("Settings", scene => scene.Attach(button));
        game.Loop.Scenes.Load("Settings");
        game.Loop.Step();
        // With only the music off, the button still shows "on". The scene needs one step before
        // its state can be read.
        Assert.Equal((true, false), (on.Active, off.Active));

        button.Click();
        Assert.Equal((false, true), (on.Active, off.Active));
        // Switching off plays the second config, not the first. Its voice begins but is inaudible,
        // because sounds are off by then.
        Assert.Equal("Battle/hit", Assert.Single(device.Voices).Name);
        Assert.Equal("", device.Heard);

        button.Click();
        // The next click switches on both groups, including the music that was off before the
        // button was used.
        Assert.True(game.Resolve<ISound>().IsEnabled(SoundGroup.Music));
    }

    /// <summary>
    /// Ties each parameter to the path of its own sound.
    /// </summary>
    private static SoundConfig Config(string path, params (string Name, float Value)[] parameters) =>
        new() { Path = path, Parameters = [.. parameters.Select(parameter => new SpecificSoundParameter(parameter.Name, parameter.Value, path))] };

    /// <summary>
    /// The order matters, because Heard lists voices in the order they began.
    /// </summary>
    private void PlayAll() => Array.ForEach([Song, Hit, Tap], playback.Play);

    private (TestGame Game, ISoundPlayback Playback) Start()
    {
        device = new RecordedSound();
        var started = new TestGame(folder: folder, sound: device);
        started.Resolve<IExecutor>().Execute<PrepareSoundCommands>();
        return (started, started.Resolve<ISoundPlayback>());
    }
}
