using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Stage;

namespace Brightloom.Vantra.Simulation;

/// <summary>Leads from one run to the next, and after the last one out of the program.</summary>
internal sealed class ReturnToSimulationExitHandler(SimulationFolder folder, SimulationStarter starter, SceneHost scenes, AppLife app) : IStageExitHandler
{
    public Task PerformExit(string levelName)
    {
        if (app.IsClosing)
        {
            // The run has left no tables, so it doesn't count.
            return Task.CompletedTask;
        }

        try
        {
            folder.RaiseRunNumber();
            if (folder.GetRunNumber() < folder.LevelsToPlay)
            {
                scenes.Load(SimulationStarterView.SceneName);
                scenes.Unload(scenes.Find(levelName)!).Forget();
            }
            else
            {
                app.Close();
            }
        }
        catch (Exception exception)
        {
            starter.Fail(exception);
        }

        return Task.CompletedTask;
    }
}
