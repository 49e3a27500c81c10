using Brightloom.Engine.Frame;
using Brightloom.Engine.Notifications;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Sound;
using Brightloom.Framework.Analytics;
using Brightloom.Framework.Time;
using Keystave;
using Keystave.Commands;
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Saves;
using Keystave.Scenes;
using Newtonsoft.Json.Linq;

// A started application fills the one catalogue of types.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Brightloom.Framework.Tests;

/// <summary>An application of the kernel's and the framework's modules on a device of its own, with the shipped resources.</summary>
/// <remarks>Make it inside the test: the runner would wait for ever for what comes back after the last step.</remarks>
internal sealed class TestGame
{
    private readonly SceneContexts contexts;

    /// <param name="settings">Members of keystave.json beside or in place of the shipped ones.</param>
    public TestGame(
        TimeProvider? time = null, string settings = "{}", INotices? notices = null, UserFolder? folder = null, ISoundDevice? sound = null,
        Func<bool>? hasNetwork = null)
    {
        Loop = new GameLoop(Platform.Headless() with
        {
            Time = time ?? TimeProvider.System,
            Notices = notices ?? new NoNotices(),
            Folder = folder ?? UserFolder.Temporary(),
            Sound = sound ?? new SilentSound(),
            HasNetwork = hasNetwork ?? (() => true),
        });
        SynchronizationContext.SetSynchronizationContext(null);
        Loop.UseThisThread();
        contexts = new SceneContexts(Loop.Scenes);
        var shipped = JObject.Parse(Loop.Platform.Resources.ReadText("keystave.json"));
        shipped.Merge(JObject.Parse(settings));
        Loop.Scenes.Register("App Environment", scene => scene.Add(new AppContextInstaller(
            Loop, new AppSettingsFactory(_ => shipped.ToString()), [typeof(Startup).Assembly, typeof(TimeInstaller).Assembly],
            [AnalyticsModules.Mock, .. AnalyticsModules.OutsideServices])));
        Loop.Scenes.Load("App Environment");
    }

    public GameLoop Loop { get; }

    /// <summary>Puts a service in a place that no module has filled.</summary>
    public void Bind<T>(T service)
        where T : class => contexts.Newest!.Bind(new ServiceDescriptor([typeof(T)]) { ImplementationObject = service });

    public T Resolve<T>() => (T)contexts.Newest!.Resolve(typeof(T));

    /// <summary>Plays until work that other threads or servers do has come back.</summary>
    public void Complete(Task work) => Assert.True(SpinWait.SpinUntil(
        () =>
        {
            Loop.Step();
            return work.IsCompleted;
        },
        TimeSpan.FromSeconds(30)));

    /// <summary>Gives all services their state, as the launch does.</summary>
    public TestGame LoadSave()
    {
        var loaded = new TaskCompletionSource();
        Resolve<IExecutor>()
            .Execute<LoadSaveCommand>().AndThen<InitializeNewSaveablesCommand>().AndThen<StartSaveablesCommand>()
            .AndThen<UnblockSavesCommand>().AndThen(loaded.SetResult);
        Complete(loaded.Task);
        return this;
    }

    public void Play(double seconds)
    {
        for (int i = 0; i < seconds * 60; i++)
        {
            Loop.Step();
        }
    }
}
