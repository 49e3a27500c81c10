/*
 * Checks how experience turns into levels, celebrations and rewards. Begin has to come first in
 * each test, as it creates the lobby, fills the level tables and restores the player. Levels count
 * within the call to Add, while the celebrations and their rewards follow as the lobby plays on.
 * Whether there are celebrations depends on ShowLevel, which puts a level indicator into the
 * scene.
 */
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Framework.UI;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Pending;
using Keystave.Configuration;
using Keystave.Saves;

namespace Brightloom.Vantra.Tests.Meta.Experience;

/// <summary>Levels 2, 3 and 4 take 100, 150 and 200 experience, and each gives the same.</summary>
public sealed class ExperienceTests
{
    /// <summary>
    /// Level-ups and ended animations in one list, so that their order can be checked too.
    /// </summary>
    private readonly List<string> events = [];
    private TestLobby lobby = null!;
    private PlayerLevelHandler player = null!;

    /// <summary>
    /// From 1 + 30 a gain of 250 makes 280; less 100 and 150 that is level 3 with 30 left. At level
    /// 4, the last, the surplus is dropped, and adding the largest int to 100 must not wrap into a
    /// negative number.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 99, "1 + 99")]
    [InlineData(1, 0, 100, "2 + 0")]
    [InlineData(1, 30, 250, "3 + 30")]
    [InlineData(1, 0, 5000, "4 + 0")]
    [InlineData(4, 0, 50, "4 + 0")]
    [InlineData(3, 100, int.MaxValue, "4 + 0")]
    public void Experience_counts_at_once_with_every_level_it_brings(int level, int experience, int gain, string expected)
    {
        Begin(level, experience);

        // The task isn't awaited, because the saved numbers must be right before any celebration
        // has run.
        player.Add(gain);

        var save = (PlayerLevelSaveData)((ISaveable)player).Serialize();
        Assert.Equal(expected, $"{save.Level} + {save.Exp}");
    }

    [Fact]
    public void Each_new_level_is_celebrated_by_itself_and_its_rewards_are_given_once()
    {
        Begin(1, 30);
        ShowLevel(lobby.Scene);
        int given = 0;
        lobby.Resolve<IRewardEventsEmitter>().RewardProcessed += (_, _, _) => given++;

        Task first = player.Add(250);
        Task second = player.Add(5);
        // Both levels are reported before any time passes. The second gain only lifts 30 to 35 and
        // brings none.
        Assert.Equal(["level 2", "level 3"], events);

        // Were the game to end now, the next start would pay both.
        Assert.Equal(2, lobby.Resolve<IPendingRewardsProvider>().GetPendingRewards().Count);

        // One window at a time: closing that of level 2 lets that of level 3 come, and the first
        // task stays open until both are done.
        foreach (string level in new[] { "2", "3" })
        {
            lobby.Play(3);
            LevelUpWindow window = Assert.Single(lobby.Loop.Scenes.All<LevelUpWindow>());
            Assert.False(first.IsCompleted);
            window.Close();
        }

        lobby.Play(5);
        Assert.True(first.IsCompleted && second.IsCompleted);
        // "seen" comes once for each call of Add and not for each level, also for the gain that
        // brought no level.
        Assert.Equal(["level 2", "level 3", "seen", "seen"], events);
        Assert.Equal((2, false), (given, lobby.Resolve<IPendingRewardsProvider>().HasPendingRewards));
    }

    /// <summary>
    /// The welcome starts while the window of level 2 is open. If it paid the pending reward as
    /// well, the purse would hold 200 instead of 100.
    /// </summary>
    [Fact]
    public void The_welcome_leaves_alone_what_a_celebration_is_about_to_give()
    {
        Begin(1, 0);
        ShowLevel(lobby.Scene);
        player.Add(100);
        lobby.Play(3);

        Task welcome = new GivePendingRewardsTriggerable(lobby.Resolve<IPendingRewardsProvider>(), lobby.Resolve<IRewarder>()).Process(null!, 1);
        Assert.Single(lobby.Loop.Scenes.All<LevelUpWindow>()).Close();
        lobby.Play(5);
        lobby.Resolve<IWindowCloser>().CloseAllWindows();
        lobby.Play(5);

        Assert.True(welcome.IsCompletedSuccessfully);
        Assert.Equal(100, lobby.Resolve<IWallet>().GetAmountOf<SoftCurrency>().Value);
    }

    /// <summary>
    /// There is no ShowLevel here, so no indicator stands in the scene: the animation ends at once
    /// and both rewards stay pending.
    /// </summary>
    [Fact]
    public void No_celebration_interrupts_a_battle_and_the_rewards_wait_in_the_lobby()
    {
        Begin(1, 0);

        player.Add(250);
        lobby.Play(3);

        Assert.Empty(lobby.Loop.Scenes.All<LevelUpWindow>());
        Assert.Equal(["level 2", "level 3", "seen"], events);
        Assert.Equal(2, lobby.Resolve<IPendingRewardsProvider>().GetPendingRewards().Count);
    }

    [Fact]
    public void Levels_whose_celebration_ends_with_the_lobby_give_their_rewards_once_all_the_same()
    {
        Begin(1, 0);
        int given = 0;
        lobby.Resolve<IRewardEventsEmitter>().RewardProcessed += (_, _, _) => given++;
        ShowLevel(lobby.Scene);
        player.Add(250);
        lobby.Play(3);
        Assert.Single(lobby.Loop.Scenes.All<LevelUpWindow>());

        // Unloading with the first of two windows open pays one reward and leaves the other
        // pending.
        lobby.Loop.Scenes.Unload(lobby.Scene);
        lobby.Play(1);
        Assert.Equal((1, 1), (given, lobby.Resolve<IPendingRewardsProvider>().GetPendingRewards().Count));

        ShowLevel(lobby.Loop.Scenes.Load(lobby.Scene.Name));
        player.Add(200);
        lobby.Play(3);
        Assert.Single(lobby.Loop.Scenes.All<LevelUpWindow>()).Close();
        lobby.Play(5);
        Assert.Empty(lobby.Loop.Scenes.All<LevelUpWindow>());
        // From level 3 the 200 brought level 4, whose reward is the second one given. The one left
        // over from before still waits and wasn't paid along with it.
        Assert.Equal((2, 1), (given, lobby.Resolve<IPendingRewardsProvider>().GetPendingRewards().Count));
    }

    private void ShowLevel(Scene scene)
    {
        scene.Attach(new Canvas(lobby.Loop.Ui) { Content = [new PlayerLevelIndicator()] });
        lobby.Play(0.1);
    }

    /// <summary>
    /// The tables are filled before the save is restored, and the handlers are added after it, so
    /// that the list holds only what the test itself causes.
    /// </summary>
    private void Begin(int level, int experience)
    {
        lobby = new TestLobby();
        var levels = (ICsvConfigFile)lobby.Resolve<IPlayerLevelsConfig>();
        var rewards = (ICsvConfigFile)lobby.Resolve<IPlayerLevelUpRewardsConfig>();
        foreach ((int reached, int need) in new[] { (2, 100), (3, 150), (4, 200) })
        {
            levels.Process(new PlayerLevelsConfig.Record { Level = reached, Exp = need });
            rewards.Process(new PlayerLevelUpRewardsConfig.Record { Level = reached, Rewards = ["Currency", "gold", "100"] });
        }

        player = (PlayerLevelHandler)lobby.Resolve<IPlayerExperience>();
        ((ISaveable)player).Deserialize(new PlayerLevelSaveData { Level = level, Exp = experience }, default);
        player.LevelUp += reached => events.Add($"level {reached}");
        player.LevelAnimationEnded += () => events.Add("seen");
    }
}
