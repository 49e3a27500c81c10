/*
 * Starts a TestApp on the given folder, loads the save and carries the launch through, then lets a
 * test step the frames by hand. Tests change the Bag and read the Witness in between, and Dispose
 * closes the application, which also saves what has changed.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Keystave.Commands;
using Keystave.Saves;

namespace Keystave.Tests.Saves;

/// <summary>One run of an application on the player's folder, from its launch to its end.</summary>
internal sealed class SaveRun : IDisposable
{
    private readonly TestApp app;

    /// <param name="disk">In place of the real one, from the start.</param>
    public SaveRun(UserFolder folder, MemoryDisk? disk = null)
    {
        app = new TestApp(Platform.Headless() with { Folder = folder }).Start();
        if (disk is not null)
        {
            // Has to precede Load, which would otherwise read the real disk.
            Resolve<SaveWorkers>().Local = disk;
        }

        Bag = app.Resolve<Bag>();
        Witness = app.Resolve<SaveWitness>();
        // IsLaunched is set last, so it stays false when the load stops the launch.
        Load()
            .AndThen<InitializeNewSaveablesCommand>().AndThen<StartSaveablesCommand>()
            .AndThen<UnblockSavesCommand>().AndThen(() => IsLaunched = true);
    }

    public Bag Bag { get; }

    public SaveWitness Witness { get; }

    public bool IsLaunched { get; private set; }

    public bool IsFirstSession => Resolve<IFirstSessionChecker>().IsFirstSession;

    public T Resolve<T>() => app.Resolve<T>();

    public IExecutionSequence Load() => Resolve<IExecutor>().Execute<LoadSaveCommand>();

    public void Step(int steps = 1)
    {
        for (int i = 0; i < steps; i++)
        {
            app.Loop.Step();
        }
    }

    public void Dispose() => app.Loop.App.Close();
}
