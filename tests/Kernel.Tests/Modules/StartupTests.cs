using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Sound;
using Keystave.Environments;
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Scenes;
using Keystave.Settings;
using Keystave.Ticking;

[assembly: KeystaveDiscoverable]
[assembly: KeystaveModuleId("tests.extra", typeof(Keystave.Tests.Modules.Extra.ExtraInstaller))]
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Keystave.Tests.Modules;

/// <summary>A small application of two modules, started the way the game is: by loading its scenes.</summary>
public class StartupTests
{
    private readonly GameLoop loop = new(new Platform(new Screen(), null, null!, null!, new SilentSound()));
    private readonly Journal journal = new();
    private readonly SceneContexts contexts;

    public StartupTests()
    {
        contexts = new SceneContexts(loop.Scenes);
        Journal.Current = journal;
    }

    [Fact]
    public void Modules_are_prepared_then_launched_by_priority_after_the_initializables()
    {
        Start();

        Assert.Equal(
            ["processed Extra", "prepared Extra", "processed Main", "prepared Main, speed 7", "initialized", "launched Extra", "launched Main"],
            journal.Lines);
    }

    [Fact]
    public void An_excluded_module_leaves_nothing_behind()
    {
        Start("tests.extra");

        Assert.DoesNotContain(journal.Lines, line => line.Contains("Extra"));
        Assert.DoesNotContain(Types.AnnotatedWith<InstallAttribute>(), pair => pair.Type == typeof(Extra.ExtraSceneInstaller));
    }

    [Fact]
    public void A_failing_module_stops_the_start_and_leaves_no_services_behind()
    {
        journal.Failure = new InvalidOperationException("no luck");

        Assert.Same(journal.Failure, Assert.Throws<InvalidOperationException>(() => Start()));
        Assert.Null(contexts.Newest);
    }

    [Fact]
    public void A_scene_has_its_own_services_and_its_objects_and_templates_get_them_before_they_are_created()
    {
        Start();
        var early = new Probe();
        loop.Scenes.Register("Level 1", scene =>
        {
            scene.Add(new SceneInstaller("Stage"));
            scene.Attach(new SceneObject("Hero")).Add(early);
        });
        Scene level = loop.Scenes.Load("Level 1");
        Probe late = level.Attach(new SceneObject("Window")).Add(new Probe());
        IResolver resolver = late.Resolver;

        Assert.Equal("Extra", early.SeenWhenCreated);
        Assert.Same(early.Service, late.Service);
        Assert.Same(early.Service, resolver.Resolve<StageService>());

        loop.Scenes.Unload(level);
        loop.Step();

        Assert.True(early.Service.IsDisposed);
        Assert.Throws<MissingServiceException>(resolver.Resolve<StageService>);
        Assert.NotNull(resolver.Resolve<ITickProvider>());
    }

    [Fact]
    public void A_scene_says_which_kind_of_run_it_is()
    {
        var checker = (IEnvironmentChecker)Start().Resolve(typeof(IEnvironmentChecker));
        Assert.True(checker.IsCurrentEnvironment<DefaultEnvironment>());

        loop.Scenes.Register("Arena", scene => scene.Add(new ArenaSetter()));
        loop.Scenes.Load("Arena");
        loop.Step();

        Assert.True(checker.IsCurrentEnvironment<Arena>());
    }

    private Container Start(params string[] modulesToExclude)
    {
        var settings = new AppSettingsFactory(_ => """{ "other": 1, "main": { "SPEED": 7, "colour": "red" }, "Main": { "speed": 9 } }""");
        loop.Scenes.Register("App Environment", scene =>
            scene.Add(new AppContextInstaller(loop, settings, [typeof(Startup).Assembly, GetType().Assembly], modulesToExclude)));
        Scene app = loop.Scenes.Load("App Environment");
        var probe = new ContainerProbe();
        app.Add(probe);
        return probe.Container;
    }

    private sealed class Arena : IEnvironment;

    private sealed class ArenaSetter : EnvironmentSetter<Arena>;

    private sealed class ContainerProbe : Component
    {
        [Inject]
        public Container Container { get; private set; } = null!;
    }

    private sealed class Probe : Component
    {
        [Inject]
        public StageService Service { get; private set; } = null!;

        [Inject]
        public IResolver Resolver { get; private set; } = null!;

        public string? SeenWhenCreated { get; private set; }

        protected override void OnCreated() => SeenWhenCreated = Service.BoundBy;
    }
}
