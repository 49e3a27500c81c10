using Brightloom.Engine.Frame;
using Brightloom.Engine.Ui;
using Brightloom.Framework.Sound;
using Brightloom.Framework.Tests.Sound;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Audio;
using Brightloom.Vantra.Flow.Environments;
using Brightloom.Vantra.Look;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Packs;
using Brightloom.Vantra.Meta.Economy.Views;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Keystave.Commands;
using Keystave.Environments;
using Keystave.Scenes;

namespace Brightloom.Vantra.Tests.Audio;

public sealed class GameSoundTests : IDisposable
{
    private readonly RecordedSound device = new();
    private readonly GameLoop loop;
    private readonly SceneContexts services;

    public GameSoundTests()
    {
        loop = new GameLoop(Platform.Headless() with { Sound = device });
        services = new SceneContexts(loop.Scenes);
        GameStart.Begin(loop);
        Resolve<IExecutor>().Execute<PrepareSoundCommands>();
    }

    private string Played => string.Join(", ", device.Voices.Select(voice => voice.Name));

    public void Dispose() => services.Dispose();

    [Fact]
    public void Buttons_and_switches_are_heard()
    {
        var (plain, special, toggle) = (new ActionButton("Later"), new ActionButton("Claim") { Sound = "coin_reward_collect" }, new Switch());
        loop.Scenes.Register("Test", scene =>
        {
            scene.Attach(plain);
            scene.Attach(special);
            scene.Attach(toggle);
        });
        loop.Scenes.Load("Test");
        loop.Step();
        plain.Click();
        special.Click();
        toggle.Click();
        loop.Step();
        loop.Step();
        toggle.Click();

        Assert.Equal("Ui/press, Ui/coins, Ui/toggle, Ui/toggle-off", Played);
    }

    [Fact]
    public void Gold_is_heard_on_its_way_unless_it_comes_silently()
    {
        loop.Scenes.Register("Test", scene =>
        {
            scene.Add(Style.Windows(loop.Ui));
            scene.Attach(new Canvas(loop.Ui) { Logic = [new CurrencyPackRewardGoal(SoftCurrency.Instance)] });
        });
        loop.Scenes.Load("Test");
        var gold = new CurrencyPackReward(new CurrencyPackSummary(CurrencyExt.Of<SoftCurrency>(100)));
        foreach (RewardGivingOptions options in new[] { RewardGivingOptions.Silent, RewardGivingOptions.Animated })
        {
            Resolve<IRewarder>().GiveReward(gold, options, new RewardsMetadata());
        }

        for (int i = 0; i < 120; i++)
        {
            loop.Step();
        }

        Assert.Equal("Ui/coins-fly, Ui/reward, Ui/coins", Played);
    }

    [Fact]
    public void A_stage_without_music_of_its_own_has_that_of_all_stages()
    {
        var sounds = Resolve<ISoundProvider>();
        Assert.True(sounds.TryPlaySound("lobby_music"));
        Resolve<IExecutor>().Execute<StopLobbyMusicCommand>().AndThen(new PlayStageMusicCommand("episode.7"));
        Assert.Equal("Music/stage 100", device.Heard);

        loop.Step();
        Resolve<IExecutor>().Execute(new PlayStageMusicCommand("boss_music"));
        Assert.Equal("Music/stage 100, Music/boss 100", device.Heard);
    }

    [Fact]
    public void A_simulated_fight_is_silent()
    {
        Resolve<IEnvironmentSetter>().SetCurrentEnvironmentTo<SimulationStageEnvironment>();

        Assert.False(Resolve<ISoundProvider>().TryPlaySound("tap"));
        Assert.Empty(device.Voices);
    }

    private T Resolve<T>() => (T)services.Newest!.Resolve(typeof(T));
}
