using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Framework.UI;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Rewards.Pending;
using Brightloom.Vantra.Style.Look;
using Brightloom.Vantra.Tutorial;
using Keystave.Scenes;

namespace Brightloom.Bench.Ledger;

/// <summary>The real game without a picture and without its battles, in which nothing keeps the player waiting.</summary>
internal sealed class LedgerGame : IDisposable
{
    private readonly SteppedTime time = new();
    private readonly GameLoop loop;
    private readonly SceneContexts scenes;

    public LedgerGame(ResourceFiles resources)
    {
        loop = new GameLoop(Platform.Headless() with { Resources = resources, Time = time });
        loop.UseThisThread();
        scenes = new SceneContexts(loop.Scenes);
        loop.Scenes.Survivors.Add(TutorialsLauncherOption.Off());
        GameStart.Play(loop);
        while (loop.Scenes.Find(SceneNames.Lobby) is null)
        {
            loop.Step();
        }

        // The player has a place for windows and nothing else that moves.
        loop.Scenes.Register("Ledger", scene => scene.Add(Theme.Windows(loop.Ui)));
        loop.Scenes.Load("Ledger");
        loop.Scenes.Unload(loop.Scenes.Find(SceneNames.Lobby)!);
    }

    public T Get<T>() => scenes.Newest!.Resolve<T>();

    public void Pass(double minutes)
    {
        time.Pass(TimeSpan.FromMinutes(minutes));
        loop.Step();
        loop.Step();
    }

    /// <summary>Plays on until it is done, and has been seen.</summary>
    public void Finish(Task deed)
    {
        do
        {
            Settle();
        }
        while (!deed.IsCompleted);
        deed.GetAwaiter().GetResult();
    }

    /// <summary>Closes what shows the player something, until they own all that they were given.</summary>
    public void Settle()
    {
        for (int quiet = 0; quiet < 3; quiet++)
        {
            loop.Step();
            if (Get<IOpenWindowsGetter>().CurrentWindows.Count > 0)
            {
                Get<IWindowCloser>().CloseAllWindows();
                quiet = 0;
            }

            // New levels are celebrated in the lobby only.
            foreach (PendingRewardsPack pack in Get<IPendingRewardsProvider>().GetPendingRewards().Where(Get<IPendingRewardsKeeper>().IsWaiting))
            {
                Get<IRewarder>().GivePendingRewards(pack, RewardGivingOptions.Silent, pack.Metadata);
                quiet = 0;
            }
        }
    }

    public void Dispose() => scenes.Dispose();

    /// <summary>The player's clock; it only moves when told.</summary>
    private sealed class SteppedTime : TimeProvider
    {
        private DateTimeOffset now = new(2030, 1, 1, 8, 0, 0, TimeSpan.Zero);

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override DateTimeOffset GetUtcNow() => now;

        public override long GetTimestamp() => now.Ticks;

        public void Pass(TimeSpan span) => now += span;
    }
}
