using Brightloom.Engine.Tasks;
using Keystave.Modules;

namespace Brightloom.Vantra.Battle.Rules.Experience;

/// <summary>
/// The hero's experience and level in this run. What he gathers counts at once; <see cref="Value"/>, which the player sees,
/// follows in steps, and the level rises when it is full.
/// </summary>
public sealed class StageExperience : IDisposable
{
    /// <summary>Of what the next level takes, at most in one frame.</summary>
    private const float MostPerStep = 0.03f;

    private readonly ExperienceConfig config;
    private readonly StatModifiers modifiers;
    private readonly ILevelUpdatedProcessor[] processors;
    private float gathered;
    private bool hasEnded;

    public StageExperience(ExperienceConfig config, StatModifiers modifiers, IReadOnlyList<ILevelUpdatedProcessor> processors)
    {
        this.config = config;
        this.modifiers = modifiers;
        this.processors = [.. processors.OrderByDescending(processor => processor.Priority)];
    }

    public event Action? ExperienceAdded;

    public event Action<int>? LevelChanged;

    public int Level { get; private set; } = 1;

    /// <summary>Of the way to the next level, as far as it is shown.</summary>
    public float Value { get; private set; }

    /// <summary>What the next level takes.</summary>
    public float MaxValue => config.GetNeeded(Level + 1);

    /// <summary>All that this run has brought so far, as far as it is shown.</summary>
    public float TotalValue => SumUntil(Level) + Value;

    /// <summary>All that the next level takes since the run began.</summary>
    public float TotalMaxValue => SumUntil(Level + 1);

    /// <summary>A new level has been reached, and not everybody has dealt with it.</summary>
    public bool IsLevelingUp { get; private set; }

    public void Add(float amount)
    {
        if (amount != 0)
        {
            gathered += amount * (1 + modifiers.Get(ModifierType.ExperienceIncome));
            ExperienceAdded.Raise();
        }
    }

    /// <summary>Lets what is shown follow by one step. It stands still while a new level is dealt with.</summary>
    public void Tick()
    {
        if (IsLevelingUp || hasEnded || gathered <= Value)
        {
            return;
        }

        Value += Math.Min(MaxValue * MostPerStep, gathered - Value);
        if (Value >= MaxValue)
        {
            LevelUp().Forget();
        }
    }

    /// <summary>The run has ended: whoever still waits for a level-up isn't asked any more.</summary>
    public void ResetStage() => hasEnded = true;

    void IDisposable.Dispose() => ResetStage();

    private async Task LevelUp()
    {
        IsLevelingUp = true;
        float needed = MaxValue;
        Level++;
        LevelChanged.Raise(Level);
        foreach (ILevelUpdatedProcessor processor in processors)
        {
            await Ask(processor);
        }

        gathered -= needed;
        Value = 0;
        IsLevelingUp = false;
    }

    private async Task Ask(ILevelUpdatedProcessor processor)
    {
        try
        {
            await (hasEnded ? Task.CompletedTask : processor.OnLevelUp(Level));
        }
        catch (Exception exception)
        {
            // Whatever went wrong with this level, the next ones must still come.
            Log.Exception(exception, $"{processor.GetType().Name} couldn't deal with level {Level}");
        }
    }

    private float SumUntil(int level) => Enumerable.Range(1, level).Sum(config.GetNeeded);
}

/// <summary>
/// Every service bound to this is told of each new level, one after the other: the next one's turn, and more experience,
/// come only when the task is done. The battle goes on meanwhile; who needs it to stand still pauses it.
/// </summary>
public interface ILevelUpdatedProcessor
{
    Priority Priority { get; }

    Task OnLevelUp(int level);
}

public sealed class GrowExperienceSystem(World world, StageExperience experience) : EntitySystem(world)
{
    protected override void OnUpdate() => experience.Tick();
}
