/*
 * Exercises Container directly: tests bind descriptors, mostly through the Bind helper, then
 * resolve services and compare the objects or the errors. The small classes at the end shape the
 * cases. A constructor parameter must be resolved before its object exists, while a member marked
 * Inject is filled afterwards, and this difference decides which circles can be closed. The app
 * container is new for each test, and some tests add a scene container with app as its parent.
 */
using Keystave.Injection;

namespace Keystave.Tests.Injection;

public class ContainerTests
{
    private readonly Container app = new("App");

    private interface IPart;

    [Fact]
    public void A_singleton_is_one_object_under_all_its_interfaces_and_a_transient_is_new_for_everyone()
    {
        // Both service types stand in one descriptor, and the single object belongs to that
        // descriptor, whichever type is asked for.
        Bind(app, ServiceScope.Singleton, typeof(Sword), typeof(Sword), typeof(IPart));
        Bind(app, ServiceScope.Transient, typeof(Shield), typeof(Shield));

        Assert.Same(app.Resolve(typeof(Sword)), app.Resolve(typeof(IPart)));
        Assert.NotSame(app.Resolve(typeof(Shield)), app.Resolve(typeof(Shield)));
    }

    [Fact]
    public void Services_may_know_each_other_in_circles_through_members_even_when_one_lists_them_in_its_constructor()
    {
        // The chain runs from Wallet to Scheduler to Writer through members and back to Wallet
        // through the sequence in Writer's constructor. It can be closed because Wallet's own
        // constructor asks for nothing, so the object exists before its members are filled.
        Bind(app, ServiceScope.Singleton, typeof(Wallet), typeof(Wallet), typeof(ISaved));
        Bind(app, ServiceScope.Singleton, typeof(Scheduler), typeof(Scheduler));
        Bind(app, ServiceScope.Singleton, typeof(Writer), typeof(Writer));

        var wallet = (Wallet)app.Resolve(typeof(Wallet));

        Assert.Same(wallet, Assert.Single(wallet.Scheduler.Writer.All));
        Assert.True(wallet.SawEverythingWhenCalled);
    }

    [Fact]
    public void A_circle_of_constructors_is_an_error_that_prints_the_circle()
    {
        Bind(app, ServiceScope.Singleton, typeof(Hen), typeof(Hen));
        Bind(app, ServiceScope.Singleton, typeof(Egg), typeof(Egg));

        // Hen's constructor needs an Egg and Egg's needs a Hen, so neither can be built first. The
        // message follows the path until a name comes back.
        var error = Assert.Throws<ConstructorCircleException>(() => app.Resolve(typeof(Hen)));

        Assert.Contains("Hen → Egg → Hen", error.Message);
    }

    [Fact]
    public void What_a_constructor_creates_itself_is_filled_except_for_the_one_under_construction()
    {
        Bind(app, ServiceScope.Singleton, typeof(Sword), typeof(Sword));
        Bind(app, ServiceScope.Singleton, typeof(Smith), typeof(Smith));

        var smith = (Smith)app.Resolve(typeof(Smith));

        Assert.True(smith.ToolHadItsSword);
        // Owner is checked only after Resolve has returned, since Smith was still under
        // construction when its Tool was created. The sword had to be there already inside the
        // constructor.
        Assert.Same(smith, smith.Tool.Owner);
    }

    [Fact]
    public void A_scene_joins_the_services_of_the_application_with_its_own_and_the_nearest_answers_alone()
    {
        var scene = new Container("Stage", app);
        Bind(app, ServiceScope.Singleton, typeof(Sword), typeof(IPart));
        Bind(scene, ServiceScope.Singleton, typeof(Shield), typeof(IPart));

        // A list gathers the bindings of both containers, the parent's first, which gives Sword
        // and then Shield. A single IPart comes from the nearest container, Shield, and the parent
        // doesn't see what the scene bound.
        Assert.Equal([typeof(Sword), typeof(Shield)], ((IReadOnlyList<IPart>)scene.Resolve(typeof(IReadOnlyList<IPart>))).Select(part => part.GetType()));
        Assert.IsType<Shield>(scene.Resolve(typeof(IPart)));
        Assert.IsType<Sword>(Assert.Single((List<IPart>)app.Resolve(typeof(List<IPart>))));
    }

    [Fact]
    public void Open_generics_are_closed_on_request_and_each_closed_singleton_is_one_object()
    {
        Bind(app, ServiceScope.Singleton, typeof(Box<>), typeof(IBox<>));
        // An open Box<> can't be created, so this call has to pass over it without an error. The
        // objects come later, when a closed type such as IBox<int> is asked for.
        app.CreateSingletons();

        Assert.IsType<Box<int>>(app.Resolve(typeof(IBox<int>)));
        Assert.Same(app.Resolve(typeof(IBox<string>)), app.Resolve(typeof(IBox<string>)));
    }

    [Fact]
    public void A_missing_service_names_who_asked_and_what_is_bound_instead_and_leaves_no_half_filled_singleton()
    {
        Bind(app, ServiceScope.Singleton, typeof(Scheduler), typeof(Scheduler));
        // SpecialWriter derives from Writer but is bound only under its own type, so it isn't used
        // as a Writer and only appears in the message as a hint.
        Bind(app, ServiceScope.Singleton, typeof(SpecialWriter), typeof(SpecialWriter));

        // The second attempt must fail in the same way. A Scheduler kept from the first one would
        // be returned with its Writer still null.
        for (int attempt = 0; attempt < 2; attempt++)
        {
            var error = Assert.Throws<MissingServiceException>(() => app.Resolve(typeof(Scheduler)));
            Assert.Equal(
                "Scheduler.Writer asks for Writer, which no module bound in App. Bound instead: SpecialWriter as [SpecialWriter].", error.Message);
        }
    }

    [Fact]
    public void A_scene_creates_all_its_singletons_and_ends_them_youngest_first()
    {
        var ended = new List<string>();
        // Bound as a ready object, the list reaches the constructors of First and Second, which
        // write their names into it when they are disposed.
        app.Bind(new ServiceDescriptor([typeof(List<string>)]) { ImplementationObject = ended });
        var scene = new Container("Stage", app);
        Bind(scene, ServiceScope.Singleton, typeof(First), typeof(First));
        Bind(scene, ServiceScope.Singleton, typeof(Second), typeof(Second));

        // Nothing here resolves First or Second, so without this call neither would exist and the
        // list would stay empty.
        scene.CreateSingletons();
        scene.Dispose();

        Assert.Equal(["Second", "First"], ended);
    }

    /// <summary>
    /// Bind itself refuses the descriptor, before anything is resolved. The cases are a missing
    /// implementation, a scope left unset, and a Hen offered as a Sword; the last message names
    /// just the first service type that doesn't fit.
    /// </summary>
    [Theory]
    [InlineData(null, ServiceScope.Singleton, "You forget to provide implementation type or object for [Sword,IPart]")]
    [InlineData(typeof(Sword), ServiceScope.Unset, "Scope was not set for type binding [Sword,IPart]")]
    [InlineData(typeof(Hen), ServiceScope.Transient, "Hen can't be bound to Sword: it doesn't implement it.")]
    public void An_unfinished_binding_says_what_is_missing(Type? implementation, ServiceScope scope, string message)
    {
        var descriptor = new ServiceDescriptor([typeof(Sword), typeof(IPart)]) { ImplementationType = implementation, Scope = scope };

        Assert.Equal(message, Assert.Throws<ServiceValidationException>(() => app.Bind(descriptor)).Message);
    }

    /// <summary>
    /// The implementation comes first and the service types follow, so a class that is asked for by
    /// its own type is named twice.
    /// </summary>
    private static void Bind(Container container, ServiceScope scope, Type implementation, params Type[] services) =>
        container.Bind(new ServiceDescriptor(services) { ImplementationType = implementation, Scope = scope });

    private interface ISaved;

    private interface IBox<T>;

    private sealed class Sword : IPart;

    private sealed class Shield : IPart;

    private sealed class Box<T> : IBox<T>;

    private sealed class Wallet : ISaved
    {
        [Inject]
        public Scheduler Scheduler { get; private set; } = null!;

        public bool SawEverythingWhenCalled { get; private set; }

        /// <summary>
        /// Reads Scheduler.Writer, so it would throw if it were called before the Scheduler
        /// property was filled, and it gives true only if both ways lead to the same Writer.
        /// </summary>
        [Inject]
        private void Begin(Writer writer) => SawEverythingWhenCalled = Scheduler.Writer == writer;
    }

    private sealed class Scheduler
    {
        [Inject]
        public Writer Writer { get; private set; } = null!;
    }

    private class Writer(IEnumerable<ISaved> all)
    {
        public IEnumerable<ISaved> All => all;
    }

    private sealed class SpecialWriter(IEnumerable<ISaved> all) : Writer(all);

    private sealed record Hen(Egg Egg);

    private sealed record Egg(Hen Hen);

    private sealed class Smith
    {
        /// <summary>
        /// The container comes in as a parameter although the test binds none. Whether Sword was
        /// filled is noted here, because after the constructor it could no longer be told when that
        /// happened.
        /// </summary>
        public Smith(Container container)
        {
            Tool = (Tool)container.Create(typeof(Tool));
            ToolHadItsSword = Tool.Sword is not null;
        }

        public Tool Tool { get; }

        public bool ToolHadItsSword { get; }
    }

    private sealed class Tool
    {
        [Inject]
        public Smith? Owner { get; private set; }

        [Inject]
        public Sword? Sword { get; private set; }
    }

    private sealed class First(List<string> ended) : IDisposable
    {
        public void Dispose() => ended.Add(nameof(First));
    }

    private sealed class Second(List<string> ended) : IDisposable
    {
        public void Dispose() => ended.Add(nameof(Second));
    }
}
