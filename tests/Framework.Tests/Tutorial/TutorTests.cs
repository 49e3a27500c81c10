/*
 * Plays tutorials in a headless game and checks what the player is left with: windows, saves,
 * rewards and the order of events. Begin starts a game, loads the save, shows a scene with one
 * anchored button, then registers the tutorials, the rewarder and the event handlers. These write
 * into one list, which the tests compare after stepping the loop with Play or Complete. A second
 * Begin in one test stands for a restart, because the new game uses the same folder.
 */
using Brightloom.Engine.Maths;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Tests.UI;
using Brightloom.Framework.Tutorial.Actions;
using Brightloom.Framework.Tutorial;
using Brightloom.Framework.UI;
using Keystave.Modules;
using Keystave;
using Keystave.Saves;

namespace Brightloom.Framework.Tests.Tutorial;

public sealed class TutorTests
{
    private readonly UserFolder folder = UserFolder.Temporary();
    /// <summary>
    /// Goes on over a restart, so it also holds what the earlier game told.
    /// </summary>
    private readonly List<string> told = [];
    private TestGame game = null!;
    private Button button = null!;

    private ITutor Tutor => game.Resolve<ITutor>();

    /// <summary>
    /// Either window in front of the player counts, the darkness of the focus or the cover of the
    /// sample.
    /// </summary>
    private bool IsHeld => game.Loop.Scenes.First<TutorialFocusWindow>() is not null || game.Loop.Scenes.First<SampleWindow>() is not null;

    /// <summary>
    /// The technical step has order -1 and the others count from 1. Leaving through the abort
    /// action still rewards and completes the tutorial, although its other steps were not played; a
    /// lost or covered button ends it without either. Each way out must close the windows and let
    /// saves through.
    /// </summary>
    [Theory]
    [InlineData("press", "started, step -1, step 1, step 2, rewarded, finished", true)]
    [InlineData("leave", "started, step -1, rewarded, finished", true)]
    [InlineData("lose the button", "started, step -1", false)]
    [InlineData("cover the button", "started, step -1", false)]
    public void However_a_tutorial_ends_the_player_is_free_and_the_game_is_saved_again(string end, string expected, bool isCompleted)
    {
        var tutorial = new Sample("careful");
        Begin(tutorial);

        Task run = Tutor.Perform(tutorial);
        game.Play(0.5);
        // By now the cover is open and the tutorial waits for the click.
        Assert.True(IsHeld && !run.IsCompleted);
        switch (end)
        {
            case "press":
                button.Click();
                break;
            case "leave":
                tutorial.Leaving.SetResult();
                break;
            case "lose the button":
                button.Active = false;
                break;
            case "cover the button":
                game.Resolve<IWindowBuilder>().Open<LastingWindow>();
                break;
        }

        game.Complete(run);
        game.Resolve<IWindowCloser>().CloseWindow<LastingWindow>();
        game.Play(1);

        Assert.Equal(expected, string.Join(", ", told));
        Assert.False(IsHeld || Tutor.HasAnyTutorialRunning());
        Assert.Equal(isCompleted, Tutor.IsCompleted(tutorial));
        // Fails after thirty seconds if the tutorial, which blocks saves while it runs, has left
        // them blocked.
        game.Complete(game.Resolve<ISaveScheduler>().WhenSaved(SaveSettingsSection.DefaultGroup));
    }

    /// <summary>
    /// The two ids differ in BlocksSave: the pending reward has to survive the closing even when
    /// the tutorial holds saves back.
    /// </summary>
    [Theory]
    [InlineData("sample")]
    [InlineData("careful")]
    public void Who_closes_the_game_half_way_gets_the_reward_at_the_next_start_and_can_see_it_again(string id)
    {
        var tutorial = new Sample(id);
        Begin(tutorial);
        Tutor.Perform(tutorial).Forget();
        game.Play(0.5);
        game.Loop.App.Close();

        Begin(tutorial);
        // The second call finds nothing left to give, so the reward comes once. The tutorial never
        // finished and can therefore still be found in spite of ExecuteOnce.
        game.Resolve<ITutorRewarder>().GivePendingRewards();
        game.Resolve<ITutorRewarder>().GivePendingRewards();

        Assert.Equal(["started", "step -1", "rewarded"], told);
        Assert.Same(tutorial, Tutor.Get<Sample>(_ => true));
    }

    [Fact]
    public void The_most_urgent_tutorials_come_first_and_none_while_they_are_suspended()
    {
        Begin(new Sample("first"), new Sample("second"), new Sample("urgent", Priority.High));

        // The urgent one was registered last but has the higher priority; the two equal ones keep
        // the order of registration.
        Assert.Equal(["urgent", "first", "second"], Tutor.GetAll<Sample>(_ => true).Select(tutorial => tutorial.Id));

        game.Resolve<IFeatureSet>().GetFeature<TutorialFeature>()!.SetSuspendedTo(true);
        // TryStart still answers true while the feature is suspended, but nothing has started.
        Assert.True(Tutor.TryStart<Sample>(_ => true));
        Assert.Empty(told);
    }

    [Fact]
    public void The_first_of_several_actions_ends_the_others()
    {
        Begin();

        game.Complete(Tutor.Perform(new Race(told)));

        // The next frame comes first, so the endless action is cancelled before the step goes on.
        // No reward is told, because the rewarder is for Sample only.
        Assert.Equal(["started", "given up", "went on", "step 1", "finished"], told);
    }

    [Fact]
    public void A_tutorial_can_be_data()
    {
        Begin();
        AssetTutorial asset = AssetTutorial.Read(
            """{ "id": "asset", "steps": [{ "id": "look", "order": 1, "actions": [{ "type": "focus", "anchorId": "button" }] }] }""");

        game.Complete(Tutor.Perform(asset));
        // A finished tutorial can be performed again, and its single focus action ends without a
        // click.
        game.Complete(Tutor.Perform(asset));

        Assert.Equal(["started", "step 1", "finished", "started", "step 1", "finished"], told);
    }

    [Fact]
    public void A_tutorial_that_is_registered_twice_is_there_once()
    {
        Begin();
        var registry = game.Resolve<ITutorialRegistry>();
        registry.RegisterTutorial<Empty>();
        registry.RegisterTutorial<Empty>();

        Assert.Single(Tutor.GetAll<Empty>(_ => true));
    }

    [Fact]
    public void What_is_raised_above_the_darkness_is_out_of_reach_and_what_stays_clear_can_be_used()
    {
        Begin();
        Rect place = button.BoundsOnCanvas();
        TutorialFocusWindow focus = game.Resolve<IWindowBuilder>().Open(new TutorialFocusWindow.Options { Place = () => place, Raised = () => [button] });
        game.Play(0.5);
        Assert.Same(button, Assert.Single(focus.Object.FindBelow<Dimmer>()[0].Raised));
        // The place is clear, but the raised button does not answer there.
        Assert.NotSame(button, game.Loop.Ui.Find(place.Center));

        focus.Close();
        game.Play(0.5);
        game.Resolve<IWindowBuilder>().Open(new TutorialFocusWindow.Options { Place = () => place });
        game.Play(0.5);
        // With nothing raised the clear place lets the button through, while the default point
        // still hits something.
        Assert.Same(button, game.Loop.Ui.Find(place.Center));
        Assert.NotNull(game.Loop.Ui.Find(default));
    }

    private void Begin(params Sample[] tutorials)
    {
        game = new TestGame(folder: folder).LoadSave();
        button = new Button { Width = 100, Height = 100, Logic = [new TutorialAnchor("button")] };
        game.Loop.Scenes.Register("Test", scene =>
        {
            scene.Add(new UiRoot(game.Loop.Ui));
            scene.Attach(new Canvas(game.Loop.Ui) { Content = [button] });
        });
        game.Loop.Scenes.Load("Test");
        // Steps six frames, so that the scene and its button stand before a tutorial looks for
        // them.
        game.Play(0.1);
        ITutorialRegistry registry = game.Resolve<ITutorialRegistry>();
        Array.ForEach(tutorials, registry.RegisterTutorial);
        registry.RegisterRewarder(new Rewarder(told));
        ITutorialEventsEmitter events = game.Resolve<ITutorialEventsEmitter>();
        events.TutorialStarted += _ => told.Add("started");
        events.TutorialStepFinished += (_, step) => told.Add($"step {step.Order}");
        events.TutorialFinished += _ => told.Add("finished");
    }

    /// <summary>Covers everything with a window and waits for a button above it.</summary>
    private sealed class Sample(string id = "sample", Priority priority = Priority.Simple) : ScriptableTutorial
    {
        /// <summary>
        /// Completing it ends the abort action, which otherwise waits for as long as the tutorial
        /// runs.
        /// </summary>
        public TaskCompletionSource Leaving { get; } = new();

        public override string Id => id;

        public override string AnalyticsId => id;

        public override Priority Priority => priority;

        public override bool ExecuteOnce => true;

        public override bool WithReward => true;

        public override bool BlocksSave => id == "careful";

        protected override void PrepareSteps()
        {
            WithAbort(new LambdaTutorialAction(() => Leaving.Task));
            // With manualClose the window outlasts its step and covers everything until the last
            // step closes it. A tutorial that ends early never reaches that step, which is why the
            // tests look for this window afterwards.
            AddStep("Cover", "cover", isTechnical: true).WithWindow<SampleWindow>(manualClose: true);
            AddStep("Press", "press").WithFocusOnAnchor("button").WithFingerPointingAtAnchor("button").WithButtonClick("button");
            AddStep("Uncover", "uncover").CloseWindow<SampleWindow>();
        }
    }

    private sealed class Empty : ScriptableTutorial
    {
        public override string Id => "empty";

        public override string AnalyticsId => Id;

        protected override void PrepareSteps()
        {
        }
    }

    /// <summary>Waits for a moment, or for what never happens.</summary>
    private sealed class Race(List<string> told) : ScriptableTutorial
    {
        public override string Id => "race";

        public override string AnalyticsId => Id;

        protected override void PrepareSteps() => AddStep("Wait", "wait")
            .WhenAny(new WaitAction(waits => waits.NextFrame()), new Endless(told))
            .WithAction(new LambdaTutorialAction(GoOn));

        private Task GoOn()
        {
            told.Add("went on");
            return Task.CompletedTask;
        }
    }

    private sealed class Endless(List<string> told) : ScriptableTutorialAction
    {
        protected override async Task ExecuteInternal()
        {
            try
            {
                await Released;
            }
            catch (OperationCanceledException)
            {
                // Cancelling arrives here as the exception of Released; writing it down proves
                // that the losing action was stopped and not just forgotten.
                told.Add("given up");
            }
        }
    }

    private sealed class Rewarder(List<string> told) : TypedTutorialRewarder<Sample>
    {
        protected override void GiveRewardInternal(Sample tutorial) => told.Add("rewarded");
    }
}
