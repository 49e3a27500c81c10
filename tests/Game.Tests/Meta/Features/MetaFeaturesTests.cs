/*
 * Checks when features of the lobby open and how the elements tied to them follow. Garden and Pond
 * are two small features that Begin registers after bringing the player to the wanted episode and
 * number of tries. The tests then ask the feature set, or look at elements whose logic listens to
 * it. Only the last test leaves them out and goes through the features that the lobby registers
 * itself.
 */
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Localization;
using Brightloom.Framework.Utils;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Progression;
using Keystave.Injection;

namespace Brightloom.Vantra.Tests.Meta.Features;

public sealed class MetaFeaturesTests
{
    /// <summary>
    /// Both belong to episode 2, but the pond also wants two tries there. In episode 3 it is open
    /// without any, while nine tries in episode 1 open nothing.
    /// </summary>
    [Theory]
    [InlineData(1, 9, "")]
    [InlineData(2, 1, "garden")]
    [InlineData(2, 2, "garden pond")]
    [InlineData(3, 0, "garden pond")]
    public void Features_open_with_their_episode_and_some_only_after_a_few_tries(int episode, int tries, string open)
    {
        TestLobby lobby = Begin(episode, tries);

        IMetaFeatureSet features = lobby.Resolve<IMetaFeatureSet>();
        Assert.Equal(open, string.Join(' ', new[] { "garden", "pond" }.Where(features.IsUnlocked)));
        Assert.Equal(open.Contains("garden"), features.IsUnlocked<Garden>());
    }

    /// <summary>
    /// In episode 3 both would be open, so only the blacklist can close the garden. An id without a
    /// registered feature counts as unlocked.
    /// </summary>
    [Fact]
    public void A_feature_can_be_switched_off_and_one_that_nobody_knows_is_open()
    {
        TestLobby lobby = Begin(episode: 3, tries: 0);
        ((MetaFeaturesConfig)lobby.Resolve<IMetaFeaturesConfig>()).Blacklist = ["garden"];

        IMetaFeatureSet features = lobby.Resolve<IMetaFeatureSet>();
        Assert.False(features.IsUnlocked<Garden>());
        Assert.True(features.IsUnlocked("pond"));
        Assert.True(features.IsUnlocked("attic"));
    }

    [Fact]
    public void What_belongs_to_a_feature_comes_with_it_and_what_a_tutorial_introduces_can_wait()
    {
        TestLobby lobby = Begin(episode: 1, tries: 0);
        Element page = lobby.Scene.Attach(new Canvas(lobby.Loop.Ui));
        Element anchor = page.Attach(new Element { Logic = [new FeatureAnchor("garden")] });
        Element hidden = page.Attach(new Element { Logic = [new HideByFeature("garden")] });
        Element shared = page.Attach(new Element { Logic = [new ShowByAnyFeature("pond", "garden")] });
        Button button = page.Attach(new Button { Logic = [new BlockButtonByFeature("garden")] });
        Element open = page.Attach(new Element());
        Element closed = page.Attach(new Element());
        // Added last, since it needs both elements that it switches between.
        page.Add(new SwitchByFeature("garden", open, closed));
        Assert.Equal((false, false, false, false, false, true), Seen());

        // One victory leads to episode 2 and opens the garden. The pond still lacks its tries, so
        // the shared element appears because of the garden alone.
        lobby.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
        Assert.Equal((true, true, true, true, true, false), Seen());

        // This tells the views to look closed while the feature itself stays unlocked, as when a
        // tutorial wants to introduce it later. All go back to their first state but the element
        // with HideByFeature, which stays active.
        foreach (BaseMetaFeatureView view in lobby.Loop.Scenes.FindViewsOf("garden"))
        {
            view.UpdateView(false);
        }

        Assert.Equal((false, true, false, false, false, true), Seen());

        (bool, bool, bool, bool, bool, bool) Seen() => (anchor.Active, hidden.Active, shared.Active, button.Interactable, open.Active, closed.Active);
    }

    /// <summary>
    /// Each feature needs a text and an icon under "feature." and its id. A text that still
    /// contains that prefix counts as missing.
    /// </summary>
    [Fact]
    public void Every_feature_can_introduce_itself()
    {
        var lobby = new TestLobby();
        // Opened before the first lookup, so that a complaint logged during any of them fails the
        // test at the end.
        using var log = new LogLines();
        foreach (IMetaFeature feature in lobby.Resolve<IMetaFeatureRegistry>().GetAll<IMetaFeature>())
        {
            string key = "feature." + feature.Id;
            Assert.DoesNotContain("feature.", Localize.Key(key));
            Assert.True(lobby.Loop.Platform.Resources.Has($"Art/{lobby.Resolve<IIconsProvider>().GetIconFor(key)}.svg"));
        }

        Assert.Empty(log.Complaints);
    }

    /// <summary>
    /// Episode 1 takes no victory, episode 3 takes two. The tries are counted after the victories,
    /// so that they fall into the episode reached.
    /// </summary>
    private static TestLobby Begin(int episode, int tries)
    {
        var lobby = new TestLobby();
        for (int i = 1; i < episode; i++)
        {
            lobby.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
        }

        for (int i = 0; i < tries; i++)
        {
            ((ProgressionStatistics)lobby.Resolve<IProgressionStatisticsHolder>()).OnStageStarting();
        }

        var services = lobby.Resolve<Container>();
        IMetaFeatureRegistry features = lobby.Resolve<IMetaFeatureRegistry>();
        features.Register(services.Create<Garden>());
        features.Register(services.Create<Pond>());
        return lobby;
    }

    private sealed class Garden : MetaFeatureByEpisode
    {
        public override string Id => "garden";

        public override int UnlockInEpisode => 2;
    }

    private sealed class Pond : MetaFeatureByEpisodeWithAttempt
    {
        public override string Id => "pond";

        public override int UnlockInEpisode => 2;

        protected override int AttemptInEpisode => 2;
    }
}
