using Brightloom.Engine.Tasks;
using Keystave;
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Saves;

namespace Brightloom.Framework.Tutorial;

/// <summary>Knows all tutorials and starts them.</summary>
public interface ITutor
{
    bool HasTutorialRunning(string id);

    bool HasAnyTutorialRunning();

    bool IsCompleted(ITutorial tutorial);

    /// <summary>It has begun at some time: the player has its reward, or will get it.</summary>
    bool IsRewarded(ITutorial tutorial);

    /// <summary>Starts the first of those that <see cref="GetAll"/> gives, and doesn't wait for it. False if there is none.</summary>
    bool TryStart<TTutorial>(Predicate<TTutorial> condition)
        where TTutorial : class, ITutorial;

    /// <summary>Over with the tutorial, whether it came to its end or failed.</summary>
    Task Perform<TTutorial>(TTutorial tutorial)
        where TTutorial : ITutorial;

    /// <summary>The first of those that <see cref="GetAll"/> gives; null if there is none.</summary>
    TTutorial? Get<TTutorial>(Predicate<TTutorial> condition)
        where TTutorial : class, ITutorial;

    /// <summary>The tutorials of one kind that the player hasn't completed and that meet the condition, the most urgent first.</summary>
    IEnumerable<TTutorial> GetAll<TTutorial>(Predicate<TTutorial> condition)
        where TTutorial : class, ITutorial;
}

/// <summary>Makes tutorials known to the <see cref="ITutor"/>. Marked classes are registered at the start.</summary>
public interface ITutorialRegistry
{
    /// <summary>Creates it with its services. Nothing happens if there is one with its id already.</summary>
    void RegisterTutorial<T>()
        where T : ITutorial;

    void RegisterTutorial(ITutorial tutorial);

    /// <summary>Creates it with its services.</summary>
    void RegisterRunner<T>()
        where T : ITutorialRunner;

    void RegisterRunner(ITutorialRunner runner);

    void RegisterRewarder(ITutorialRewarder rewarder);
}

public interface ITutorialEventsEmitter
{
    event Action<ITutorial>? TutorialStarted;

    /// <summary>The player has completed it; one that failed isn't finished.</summary>
    event Action<ITutorial>? TutorialFinished;

    event Action<ITutorial, ITutorialStep>? TutorialStepFinished;
}

public interface ITutorRewarder
{
    /// <summary>Gives what the player is owed for tutorials that were cut off by the end of the game.</summary>
    void GivePendingRewards();
}

public interface ITutorialStepProvider
{
    /// <summary>The steps of all tutorials that the player has completed.</summary>
    int StepsCompleted { get; }
}

/// <summary>Remembers what the player has been shown, and what they are owed for it.</summary>
[Saveable(typeof(ITutor), typeof(ITutorialRegistry), typeof(ITutorialEventsEmitter), typeof(ITutorRewarder), typeof(ITutorialStepProvider))]
internal sealed class Tutor(IInstanceProvider instances, IInjector injector, IFeatureSet features, ISaveContext saves)
    : Saveable<TutorialSaveData>, ITutor, ITutorialRegistry, ITutorialEventsEmitter, ITutorRewarder, ITutorialStepProvider
{
    private static readonly SaveBlockingContext SaveBlock = SaveBlockingContext.WithId("tutorial");

    private readonly List<ITutorial> tutorials = [];
    private readonly List<ITutorial> runningTutors = [];
    private readonly List<ITutorialRunner> runners = [];
    private readonly List<ITutorialRewarder> rewarders = [];
    private readonly List<string> completedTutorials = [];
    private readonly List<string> pendingRewards = [];
    private readonly HashSet<string> givenRewards = [];

    public event Action<ITutorial>? TutorialStarted;

    public event Action<ITutorial>? TutorialFinished;

    public event Action<ITutorial, ITutorialStep>? TutorialStepFinished;

    public int StepsCompleted { get; private set; }

    public void RegisterTutorial<T>()
        where T : ITutorial
    {
        T tutorial = instances.GetInstance<T>();
        if (!tutorials.Exists(known => known.Id == tutorial.Id))
        {
            RegisterTutorial(tutorial);
        }
    }

    public void RegisterTutorial(ITutorial tutorial) => tutorials.Add(tutorial);

    public void RegisterRunner<T>()
        where T : ITutorialRunner => RegisterRunner(instances.GetInstance<T>());

    public void RegisterRunner(ITutorialRunner runner) => runners.Add(runner);

    public void RegisterRewarder(ITutorialRewarder rewarder) => rewarders.Add(rewarder);

    public bool HasTutorialRunning(string id) => runningTutors.Exists(tutorial => tutorial.Id == id);

    public bool HasAnyTutorialRunning() => runningTutors.Count > 0;

    public bool IsCompleted(ITutorial tutorial) => completedTutorials.Contains(tutorial.Id);

    public bool IsRewarded(ITutorial tutorial) => pendingRewards.Contains(tutorial.Id) || givenRewards.Contains(tutorial.Id);

    public bool TryStart<TTutorial>(Predicate<TTutorial> condition)
        where TTutorial : class, ITutorial
    {
        if (Get(condition) is not { } tutorial)
        {
            return false;
        }

        Perform(tutorial).Forget();
        return true;
    }

    public Task Perform<TTutorial>(TTutorial tutorial)
        where TTutorial : ITutorial
    {
        injector.InjectTo(tutorial);
        return Start(tutorial);
    }

    public TTutorial? Get<TTutorial>(Predicate<TTutorial> condition)
        where TTutorial : class, ITutorial => GetAll(condition).FirstOrDefault();

    public IEnumerable<TTutorial> GetAll<TTutorial>(Predicate<TTutorial> condition)
        where TTutorial : class, ITutorial => tutorials
        .OfType<TTutorial>()
        .Where(tutorial => !IsCompleted(tutorial) && condition(tutorial))
        .OrderByDescending(tutorial => tutorial.Priority);

    public void GivePendingRewards()
    {
        foreach (string id in pendingRewards.AsEnumerable().Reverse().ToArray())
        {
            if (tutorials.Find(tutorial => tutorial.Id == id) is { } tutorial)
            {
                TryGiveReward(tutorial);
            }
        }

        ScheduleSave();
    }

    protected override TutorialSaveData Serialize() => new()
    {
        CompletedTutorials = completedTutorials,
        PendingRewards = pendingRewards,
        GivenRewards = givenRewards,
        StepsCompleted = StepsCompleted,
    };

    protected override void Deserialize(TutorialSaveData save, DateTime lastSaveTime)
    {
        completedTutorials.AddRange(save.CompletedTutorials);
        pendingRewards.AddRange(save.PendingRewards);
        givenRewards.UnionWith(save.GivenRewards);
        StepsCompleted = save.StepsCompleted;
    }

    private async Task Start(ITutorial tutorial)
    {
        if (features.GetFeature<TutorialFeature>() is { IsSuspended: true }
            || (tutorial.ExecuteOnce && IsCompleted(tutorial))
            || runningTutors.Contains(tutorial))
        {
            return;
        }

        ITutorialRunner runner = runners.Find(runner => runner.CanRun(tutorial))
            ?? throw new InvalidOperationException("Can not find runner for tutorial " + tutorial.Id);
        if (tutorial.WithReward)
        {
            pendingRewards.Add(tutorial.Id);
            ScheduleSave();
        }

        if (tutorial.BlocksSave)
        {
            saves.Block(SaveBlock);
        }

        runningTutors.Add(tutorial);
        TutorialStarted.Raise(tutorial);
        tutorial.StepFinished += TellStep;
        bool isCompleted = await TryRun(runner, tutorial);
        runningTutors.Remove(tutorial);
        if (isCompleted)
        {
            Complete(tutorial);
        }

        tutorial.StepFinished -= TellStep;
        if (isCompleted)
        {
            TutorialFinished.Raise(tutorial);
        }

        // Also after a failure, or nothing would be saved any more.
        if (tutorial.BlocksSave)
        {
            saves.Unblock(SaveBlock);
        }

        ScheduleSave();
    }

    /// <summary>Who is led away half-way has seen enough of it. After an error it comes again another time.</summary>
    private static async Task<bool> TryRun(ITutorialRunner runner, ITutorial tutorial)
    {
        try
        {
            await runner.Run(tutorial).OrEnd();
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"The tutorial \"{tutorial.Id}\"");
            return false;
        }
    }

    private void TellStep(ITutorial tutorial, ITutorialStep step) => TutorialStepFinished.Raise(tutorial, step);

    private void Complete(ITutorial tutorial)
    {
        if (tutorial.ExecuteOnce)
        {
            completedTutorials.Add(tutorial.Id);
            StepsCompleted += tutorial.StepsCount;
        }

        TryGiveReward(tutorial);
    }

    private void TryGiveReward(ITutorial tutorial)
    {
        if (pendingRewards.Contains(tutorial.Id) && rewarders.Find(rewarder => rewarder.CanGiveRewardFor(tutorial)) is { } rewarder)
        {
            Safely.Run(
                () =>
                {
                    rewarder.GiveRewardFor(tutorial);
                    pendingRewards.Remove(tutorial.Id);
                    givenRewards.Add(tutorial.Id);
                },
                $"The reward of \"{tutorial.Id}\"");
        }
    }
}

public sealed class TutorialSaveData : SaveComponent
{
    public override string Name => "Tutorials";

    /// <summary>Their ids, as the player came to them.</summary>
    public List<string> CompletedTutorials { get; set; } = [];

    /// <summary>Ids of those for which the player is still owed something.</summary>
    public List<string> PendingRewards { get; set; } = [];

    /// <summary>Ids of those for which the player has got something, also if they were cut off and never completed.</summary>
    public HashSet<string> GivenRewards { get; set; } = [];

    public int StepsCompleted { get; set; }
}

/// <summary>While it is suspended no tutorial starts.</summary>
[AppFeature]
public sealed class TutorialFeature : AppFeature
{
    public override string Id => "feature.tutorial";

    public override bool SupportsSuspension => true;
}

/// <summary>Registers everything that is marked.</summary>
[Install]
public sealed class TutorialInstaller : ModuleInstaller<TutorialInstaller.Launcher>
{
    public override void Install(IServicesRegistry services)
    {
    }

    public sealed class Launcher(
        ITutorialRegistry registry,
        IAttributedInstancesFactory<TutorialRunnerAttribute, ITutorialRunner> runners,
        IAttributedInstancesFactory<TutorialAttribute, ITutorial> tutorials,
        IAttributedInstancesFactory<TutorialRewarderAttribute, ITutorialRewarder> rewarders) : ModuleLauncher
    {
        public override void Launch()
        {
            foreach (ITutorialRunner runner in runners.GetInstances())
            {
                registry.RegisterRunner(runner);
            }

            foreach (ITutorial tutorial in tutorials.GetInstances())
            {
                registry.RegisterTutorial(tutorial);
            }

            foreach (ITutorialRewarder rewarder in rewarders.GetInstances())
            {
                registry.RegisterRewarder(rewarder);
            }
        }
    }
}
