/*
 * Checks which sounds the game plays by giving it a device that records voices instead of sounding
 * them. The tests act on a lobby that is opened at its first use, then compare the recorded names,
 * in order, with what should have been heard.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Ui;
using Brightloom.Framework.Sound;
using Brightloom.Framework.Tests.Sound;
using Brightloom.Vantra.Flow.Environments;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Style.Audio;
using Brightloom.Vantra.Style.Look;
using Keystave;
using Keystave.Commands;

namespace Brightloom.Vantra.Tests.Audio;

public sealed class GameSoundTests
{
    private readonly RecordedSound device = new();

    /// <summary>
    /// Opened on first access and kept for the rest of the test, so each use reaches the same lobby
    /// and device.
    /// </summary>
    private TestLobby Lobby => field ??= Open();

    private string Played => string.Join(", ", device.Voices.Select(voice => voice.Name));

    [Fact]
    public void Buttons_and_switches_are_heard()
    {
        // A button without a sound of its own gives Ui/press. The switch has two: Ui/toggle when
        // turned on, Ui/toggle-off when turned off again.
        var (plain, special, toggle) = (new ActionButton("Later"), new ActionButton("Claim") { Sound = "coin_reward_collect" }, new Switch());
        Lobby.Scene.Attach(plain);
        Lobby.Scene.Attach(special);
        Lobby.Scene.Attach(toggle);
        Lobby.Loop.Step();
        plain.Click();
        special.Click();
        toggle.Click();
        Lobby.Loop.Step();
        Lobby.Loop.Step();
        toggle.Click();

        Assert.Equal("Ui/press, Ui/coins, Ui/toggle, Ui/toggle-off", Played);
    }

    [Fact]
    public void Gold_is_heard_on_its_way_unless_it_comes_silently()
    {
        Lobby.Scene.Attach(new Canvas(Lobby.Loop.Ui) { Logic = [new CurrencyPackRewardGoal(SoftCurrency.Instance)] });
        var gold = new CurrencyPackReward(new CurrencyPackSummary(CurrencyExt.Of<SoftCurrency>(100)));
        // The silent reward goes first; had it made a sound, the list would hold more than the
        // three of one animated reward.
        foreach (RewardGivingOptions options in new[] { RewardGivingOptions.Silent, RewardGivingOptions.Animated })
        {
            Lobby.Resolve<IRewarder>().GiveReward(gold, options, new RewardsMetadata());
        }

        Lobby.Play(2);

        Assert.Equal("Ui/coins-fly, Ui/reward, Ui/coins", Played);
    }

    [Fact]
    public void A_stage_without_music_of_its_own_has_that_of_all_stages()
    {
        var sounds = Lobby.Resolve<ISoundProvider>();
        Assert.True(sounds.TryPlaySound("lobby_music"));
        // There is no music for episode.7, so the common stage music is heard, and the lobby's is
        // gone.
        Lobby.Resolve<IExecutor>().Execute<StopLobbyMusicCommand>().AndThen(new PlayStageMusicCommand("episode.7"));
        Assert.Equal("Music/stage 100", device.Heard);

        Lobby.Loop.Step();
        Lobby.Resolve<IExecutor>().Execute(new PlayStageMusicCommand("boss_music"));
        // Right after the command the stage music is still heard beside the boss's.
        Assert.Equal("Music/stage 100, Music/boss 70", device.Heard);
    }

    [Fact]
    public void A_simulated_fight_is_silent()
    {
        Lobby.Resolve<IEnvironmentSetter>().SetCurrentEnvironmentTo<SimulationStageEnvironment>();

        // The sound is refused with false, and no voice reaches the device.
        Assert.False(Lobby.Resolve<ISoundProvider>().TryPlaySound("tap"));
        Assert.Empty(device.Voices);
    }

    private TestLobby Open()
    {
        var lobby = new TestLobby(Platform.Headless() with { Sound = device });
        // Sounds are prepared here, before a test can ask for its first.
        lobby.Resolve<IExecutor>().Execute<PrepareSoundCommands>();
        return lobby;
    }
}
