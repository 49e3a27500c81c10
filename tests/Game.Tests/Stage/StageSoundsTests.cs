/*
 * Checks which sounds are heard in the course of a run, and how loud. A RecordedSound stands in as
 * the sound device; its Heard lists the sounds with their loudness, separated by commas, and its
 * Voices can be ended by hand. The tests cause an event, play a little so that the mix can follow,
 * and compare that list. EndEffects removes passing sounds first where the whole list is compared.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Framework.Tests.Sound;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Content.Bosses;
using Brightloom.Vantra.Battle.Rules.Bosses;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Deaths;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Rules.Weapons;
using Brightloom.Vantra.Stage;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Tests.Stage;

public sealed class StageSoundsTests : IDisposable
{
    /// <summary>
    /// Made with the test itself, before Game is first used, because Open hands it to the platform.
    /// </summary>
    private readonly RecordedSound device = new();

    private TestGame Game => field ??= Open();

    public void Dispose() => Game.Dispose();

    [Fact]
    public void The_mix_follows_the_run()
    {
        Game.Tap("Fight!");
        Game.PlayUntil(() => device.Voices.Exists(voice => voice.Name == "Ui/spawn"));
        Assert.Contains("Ui/spawn 100", device.Heard);
        Game.PlayUntil(() => Game.Loop.Scenes.First<PauseButton>() is not null);

        // Shots that hit by chance would make a crowd of sounds, in which each is softer.
        World world = Game.Resolve<BattleRun>().World;
        world.Systems.Get<FireWeaponsSystem>().Enabled = false;
        Game.Play(0.5);
        Game.Resolve<ISoundProvider>().TryPlaySound("bomb");
        // The firework of the bomb belongs to neither group that is ended here, so it stays as the
        // one battle sound to follow through the pause.
        EndEffects();
        Assert.Equal("Music/stage 100, Battle/firework 100", device.Heard);

        // In a pause the battle is silent and the music low.
        Game.Press(Key.Escape);
        Game.Play(1);
        EndEffects();
        // The firework's voice has not ended, it is only silent: after the pause it is heard again
        // at 100.
        Assert.Equal("Music/stage 45", device.Heard);
        Game.Press(Key.Escape);
        Game.Play(1);
        Assert.StartsWith("Music/stage 100, Battle/firework 100", device.Heard);

        world.Add<DestroyEntityTag>(world.Of<PlayerTag>().Only());
        Game.Play(0.5);
        Assert.Contains("Ui/death 100", device.Heard);

        // The more of a fight is heard, the softer is each sound.
        EndEffects();
        Game.Play(0.5);
        // Music and firework both drop from 100 to 40 as the sounds of the hero's death join in.
        // Only the beginning is compared, since other sounds may follow.
        Assert.StartsWith("Music/stage 40, Battle/firework 40", device.Heard);
    }

    [Fact]
    public void A_victory_is_a_party()
    {
        Game.Fight();
        Game.Resolve<IStageFlow>().CompleteStage();
        Game.Play(1);
        // The same low level as in a pause, which leaves room for the fanfare.
        Assert.Contains("Music/stage 45", device.Heard);
        Assert.Contains("Ui/victory 100", device.Heard);
    }

    [Fact]
    public void A_boss_brings_his_own_music()
    {
        Game.Fight();
        World world = Game.Resolve<BattleRun>().World;
        // The music changes with the preparation of the wave, before any boss is in the world.
        world.Systems.Get<PrepareBossWaveSystem>().Activate();
        Game.Play(0.1);
        Assert.Equal("Music/boss 70", Music());

        Entity boss = world.Create(Game.Resolve<BossTemplates>().Find("boss_spindle")!);
        Game.Play(0.1);
        Assert.Contains("Battle/Warnings/spindle", device.Heard);
        // The boss's arrival adds his warning but leaves the music as it is.
        Assert.Equal("Music/boss 70", Music());

        world.Add<DestroyEntityTag>(boss);
        Game.Play(0.1);
        Assert.Contains("Battle/Warnings/boss-death", device.Heard);
        Assert.Equal("Music/stage 100", Music());

        // Keeps all music that is heard, so a track still playing beside the expected one would
        // make the comparison fail.
        string Music() => string.Join(", ", device.Heard.Split(", ").Where(sound => sound.StartsWith("Music/", StringComparison.Ordinal)));
    }

    [Fact]
    public void Evolutions_are_greeted()
    {
        Game.Fight();
        Game.Resolve<SkillsActivator>().Activate(new Skill(SkillTypes.BrickEvo, 1));
        Assert.Contains("Ui/evolution 100", device.Heard);
    }

    [Fact]
    public void Nothing_of_a_run_is_left_in_the_lobby_nor_is_the_next_one_silent()
    {
        Game.Fight();
        Game.Resolve<ISoundProvider>().TryPlaySound("bomb");
        Game.Resolve<IStageFlow>().AbortLevel();
        Game.WaitForLobby();
        Game.Play(1);
        // Does not touch the firework. If that is missing from the list, the end of the run has
        // silenced it.
        EndEffects();
        Assert.Equal("Music/lobby 100", device.Heard);

        // The same sound at full loudness shows that the silence was for the old run only.
        Game.Resolve<ISoundProvider>().TryPlaySound("bomb");
        Assert.Equal("Music/lobby 100, Battle/firework 100", device.Heard);
    }

    /// <summary>Of the interface and of the hero's weapons.</summary>
    private void EndEffects() => device.Voices
        .FindAll(voice => voice.Name.StartsWith("Ui/", StringComparison.Ordinal) || voice.Name.StartsWith("Battle/Weapons", StringComparison.Ordinal))
        .ForEach(voice => voice.End());

    /// <summary>
    /// Not static, as it needs the device of this test.
    /// </summary>
    private TestGame Open()
    {
        var game = new TestGame(Platform.Headless() with { Sound = device });
        game.WaitForLobby();
        return game;
    }
}
