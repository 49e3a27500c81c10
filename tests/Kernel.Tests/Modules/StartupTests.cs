/*
 * Starts a whole test application and checks the order of the modules, what an excluded or failing
 * module leaves behind, and which services a scene gives its objects. The modules write to the
 * static Journal.Current, which parallel tests would overwrite for each other, so they are
 * switched off for the assembly. Scenes are loaded through TestApp, and the effects of unloading
 * or of a new environment are checked after a step of its loop.
 */
using Brightloom.Engine.Scenes;
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Scenes;

[assembly: KeystaveDiscoverable]
[assembly: KeystaveModuleId("tests.extra", typeof(Keystave.Tests.Modules.Extra.ExtraInstaller))]
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Keystave.Tests.Modules;

public class StartupTests
{
    private readonly TestApp app = new();
    private readonly Journal journal = new();

    /// <summary>
    /// Must happen before Start, because the modules write to whichever journal is current at that
    /// moment.
    /// </summary>
    public StartupTests() => Journal.Current = journal;

    [Fact]
    public void Modules_are_prepared_then_launched_by_priority_after_the_initializables()
    {
        app.Start();

        Assert.Equal(
            ["processed Extra", "prepared Extra", "processed Main", "prepared Main, speed 7", "initialized", "launched Extra", "launched Main"],
            journal.Lines);
    }

    [Fact]
    public void An_excluded_module_leaves_nothing_behind()
    {
        app.Start("tests.extra");

        Assert.DoesNotContain(journal.Lines, line => line.Contains("Extra"));
        // The types found by attribute must shrink too, or the scene installer of the excluded
        // module could still be picked up.
        Assert.DoesNotContain(Types.AnnotatedWith<InstallAttribute>(), pair => pair.Type == typeof(Extra.ExtraSceneInstaller));
    }

    [Fact]
    public void A_failing_module_stops_the_start_and_leaves_no_services_behind()
    {
        journal.Failure = new InvalidOperationException("no luck");

        // The very same exception comes out, not one wrapped around it, and no context remains.
        Assert.Same(journal.Failure, Assert.Throws<InvalidOperationException>(() => app.Start()));
        Assert.Null(app.Contexts.Newest);
    }

    [Fact]
    public void A_scene_has_its_own_services_and_its_objects_and_templates_get_them_before_they_are_created()
    {
        app.Start();
        var early = new Probe();
        Scene level = app.Load("Level 1", scene =>
        {
            // The services are chosen by the name given here, which equals SceneName of
            // ExtraSceneInstaller, and not by the scene's own name, "Level 1".
            scene.Add(new SceneInstaller("Stage"));
            scene.Attach(new SceneObject("Hero")).Add(early);
        });
        // This component joins after the scene was loaded, and it must get the same StageService
        // as the early one.
        Probe late = level.Attach(new SceneObject("Window")).Add(new Probe());
        IResolver resolver = late.Resolver;

        Assert.Equal("Extra", early.SeenWhenCreated);
        Assert.Same(early.Service, late.Service);
        Assert.Same(early.Service, resolver.Resolve<StageService>());

        app.Loop.Scenes.Unload(level);
        app.Loop.Step();

        Assert.True(early.Service.IsDisposed);
        // The resolver outlives its scene: it no longer finds the scene's service but still
        // answers for those of the application.
        Assert.Throws<MissingServiceException>(resolver.Resolve<StageService>);
        Assert.NotNull(resolver.Resolve<ITickProvider>());
    }

    [Fact]
    public void A_scene_says_which_kind_of_run_it_is()
    {
        IEnvironmentChecker checker = app.Start().Resolve<IEnvironmentChecker>();
        Assert.True(checker.IsCurrentEnvironment<DefaultEnvironment>());

        app.Load("Arena", scene => scene.Add(new ArenaSetter()));
        app.Loop.Step();

        Assert.True(checker.IsCurrentEnvironment<Arena>());
    }

    private sealed class Arena : IEnvironment;

    private sealed class ArenaSetter : EnvironmentSetter<Arena>;

    private sealed class Probe : Component
    {
        [Inject]
        public StageService Service { get; private set; } = null!;

        [Inject]
        public IResolver Resolver { get; private set; } = null!;

        public string? SeenWhenCreated { get; private set; }

        /// <summary>
        /// Uses Service at once, so it would throw if the object were created before its members
        /// were filled.
        /// </summary>
        protected override void OnCreated() => SeenWhenCreated = Service.BoundBy;
    }
}
