using Keystave.Modules;

namespace Brightloom.Framework.Tutorial;

/// <summary>
/// Something that is shown to the player step by step. Derive from <see cref="ScriptableTutorial"/>, mark the class with
/// <see cref="TutorialAttribute"/>, and start it with <see cref="ITutor"/>.
/// </summary>
public interface ITutorial
{
    event Action<ITutorial, ITutorialStep>? StepFinished;

    /// <summary>The save remembers it by this.</summary>
    string Id { get; }

    /// <summary>Its name in reports; several may share one.</summary>
    string AnalyticsId { get; }

    /// <summary>Of several that wait, the highest comes first.</summary>
    Priority Priority => Priority.Simple;

    /// <summary>Who has seen it never sees it again.</summary>
    bool ExecuteOnce { get; }

    /// <summary>Nothing is saved before its end: who closes the game on the way finds everything as it was before.</summary>
    bool BlocksSave { get; }

    /// <summary>The player is owed something for it, from its start on.</summary>
    bool WithReward { get; }

    /// <summary>How many steps the player gets on by it.</summary>
    int StepsCount { get; }
}

/// <summary>One step, as those who follow the player's way see it.</summary>
public interface ITutorialStep
{
    /// <summary>The <see cref="Order"/> of a step that only prepares or waits.</summary>
    const int Technical = -1;

    string Description { get; }

    string Id { get; }

    /// <summary>From 1, or <see cref="Technical"/>.</summary>
    int Order { get; }
}

/// <summary>On an <see cref="ITutorial"/> that the game has.</summary>
public sealed class TutorialAttribute : KeystaveAttribute;

/// <summary>Plays tutorials of one kind. Derive from <see cref="TutorialRunner{TTutorial}"/>.</summary>
public interface ITutorialRunner
{
    bool CanRun(ITutorial tutorial);

    /// <summary>Over with the tutorial.</summary>
    Task Run(ITutorial tutorial);
}

/// <summary>On an <see cref="ITutorialRunner"/>.</summary>
public sealed class TutorialRunnerAttribute : KeystaveAttribute;

/// <inheritdoc cref="ITutorialRunner"/>
public abstract class TutorialRunner<TTutorial> : ITutorialRunner
    where TTutorial : ITutorial
{
    public bool CanRun(ITutorial tutorial) => tutorial is TTutorial;

    public Task Run(ITutorial tutorial) => RunInternal((TTutorial)tutorial);

    protected abstract Task RunInternal(TTutorial tutorial);
}

/// <summary>Gives the reward of tutorials of one kind. Derive from <see cref="TypedTutorialRewarder{T}"/>.</summary>
public interface ITutorialRewarder
{
    bool CanGiveRewardFor(ITutorial tutorial);

    void GiveRewardFor(ITutorial tutorial);
}

/// <summary>On an <see cref="ITutorialRewarder"/>.</summary>
public sealed class TutorialRewarderAttribute : KeystaveAttribute;

/// <inheritdoc cref="ITutorialRewarder"/>
public abstract class TypedTutorialRewarder<T> : ITutorialRewarder
    where T : ITutorial
{
    public bool CanGiveRewardFor(ITutorial tutorial) => tutorial is T;

    public void GiveRewardFor(ITutorial tutorial) => GiveRewardInternal((T)tutorial);

    protected abstract void GiveRewardInternal(T tutorial);
}
