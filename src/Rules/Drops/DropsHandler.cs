namespace Brightloom.Vantra.Battle.Rules.Drops;

/// <summary>Hands what the hero has picked up to whoever knows what to do with it.</summary>
public sealed class DropsHandler(IDropProcessor[] processors, IDropProcessListener[] listeners, IGameStageDirector director)
    : IBossFightListener
{
    public void Process(IDrop drop, bool ignoreByStatistic = false)
    {
        try
        {
            Find(drop)?.Process(drop);
            foreach (IDropProcessListener listener in listeners)
            {
                listener.OnDropProcess(drop, ignoreByStatistic);
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{drop} was picked up, but not everything came of it");
        }
    }

    public void OnStartFight()
    {
    }

    /// <summary>After the last boss, what would only hold up the end of the run gives nothing any more.</summary>
    public void OnEndFight()
    {
        if (director.IsLastBoss)
        {
            foreach (IDropProcessor processor in processors)
            {
                if (processor is IDisableOnLevelFinishProcessor)
                {
                    processor.Disable();
                }
            }
        }
    }

    private IDropProcessor? Find(IDrop drop)
    {
        foreach (IDropProcessor processor in processors)
        {
            if (processor.CanProcess(drop))
            {
                return processor;
            }
        }

        return null;
    }
}

/// <summary>Every service bound to this may take drops; derive from <see cref="TypedDropProcessor{T}"/>.</summary>
public interface IDropProcessor
{
    bool CanProcess(IDrop drop);

    void Process(IDrop drop);

    void Disable();
}

/// <summary>On a processor: it does nothing after the last boss.</summary>
public interface IDisableOnLevelFinishProcessor;

/// <summary>Every service bound to this is told of all drops that the hero picks up, whatever comes of them.</summary>
public interface IDropProcessListener
{
    void OnDropProcess(IDrop drop, bool ignoreByStatistic);
}

/// <summary>What one kind of drop does for the hero.</summary>
public abstract class TypedDropProcessor<T> : IDropProcessor
    where T : IDrop
{
    private bool isDisabled;

    public bool CanProcess(IDrop drop) => drop is T && !isDisabled;

    public void Process(IDrop drop) => Process((T)drop);

    public void Disable() => isDisabled = true;

    protected abstract void Process(T drop);
}
