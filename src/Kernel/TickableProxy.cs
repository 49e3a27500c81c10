using Keystave.Injection;
using Keystave.Modules;

namespace Keystave;

/// <summary>A service of the application that does something every frame. Services of a scene use <see cref="ITickProvider"/>.</summary>
public interface ITickable
{
    void Tick();
}

/// <summary>Runs actions every frame, after all tickables, the newest action first.</summary>
public interface ITickProvider
{
    /// <summary>The action runs every frame until it is cancelled.</summary>
    ICancelable OnTick(Action action);
}

/// <summary>Something that goes on until it is cancelled, and not once more after that.</summary>
public interface ICancelable
{
    void Cancel();
}

/// <summary>
/// The services' part of the frame: all tickables in the order of their binding, then the actions. One that throws is
/// named in the log and doesn't keep the others from their turn.
/// </summary>
internal sealed class TickableProxy(ITickable[] tickables) : ITickProvider
{
    private readonly List<TickAction> actions = [];
    private readonly OnceLog log = new();

    public void Tick()
    {
        foreach (ITickable tickable in tickables)
        {
            try
            {
                tickable.Tick();
            }
            catch (Exception exception)
            {
                log.Exception(exception, $"Tick of {tickable.GetType().Name}");
            }
        }

        // Backwards: what an action adds has its first turn in the next frame.
        for (int i = actions.Count - 1; i >= 0; i--)
        {
            TickAction action = actions[i];
            if (action.IsCanceled)
            {
                actions.RemoveAt(i);
                continue;
            }

            try
            {
                action.Execute();
            }
            catch (Exception exception)
            {
                log.Exception(exception, $"Tick action {action}");
            }
        }
    }

    public ICancelable OnTick(Action action)
    {
        if (action is null)
        {
            throw new ArgumentException("can not schedule null action for every tick");
        }

        var added = new TickAction(action);
        actions.Add(added);
        return added;
    }

    private sealed class TickAction(Action action) : ICancelable
    {
        public bool IsCanceled { get; private set; }

        public void Cancel() => IsCanceled = true;

        public void Execute() => action();

        public override string ToString() => $"{action.Method.DeclaringType?.Name}.{action.Method.Name}";
    }
}

/// <summary>From here on every service that ticks exists.</summary>
public sealed class TickLauncher : ModuleLauncher
{
    [Inject]
    private IResolver Resolver { get; set; } = null!;

    public override void Launch() => Resolver.Resolve<ITickProvider>();
}
