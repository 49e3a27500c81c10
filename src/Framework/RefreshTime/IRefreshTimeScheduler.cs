using Brightloom.Engine.Scenes;
using Keystave.Modules;

namespace Brightloom.Framework.RefreshTime;

/// <summary>Runs actions whenever a new game day begins, those of higher priority first.</summary>
public interface IRefreshTimeScheduler
{
    void ExecuteOnRefresh(Action action, Priority priority) => ExecuteOnRefresh(() => true, action, priority);

    /// <summary>As long as the component exists.</summary>
    void ExecuteOnRefresh(Component ifActive, Action action, Priority priority) => ExecuteOnRefresh(() => ifActive.Exists, action, priority);

    /// <summary>Until a day begins on which <paramref name="ifActive"/> is false.</summary>
    void ExecuteOnRefresh(Func<bool> ifActive, Action action, Priority priority);
}
