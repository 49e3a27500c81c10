using System.Diagnostics;
using System.Reflection;
using Brightloom.Bench.Harness;
using Brightloom.Bench.Samples;
using Brightloom.Engine.Frame;
using Keystave;
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Scenes;
using Newtonsoft.Json.Linq;

[assembly: KeystaveDiscoverable]

namespace Brightloom.Bench;

/// <summary>The start of an application of 100 modules with 600 services, and the services' part of a frame.</summary>
public static class KernelBench
{
    private const string Settings = """{ "configuration": {} }""";

    public static void Run(BenchTable table)
    {
        // The game has the JSON library compiled while its window opens.
        JObject.Parse(Settings).ToObject<Dictionary<string, object>>();

        // The first start compiles the kernel itself, as the game's does; each further one meets types it never saw.
        double first = Start(MadeUpModules.Build(100), out _);
        double further = BenchTable.Median(Enumerable.Range(0, 15).Select(attempt => Start(MadeUpModules.Build(100), out _)));
        table.Value("start of 100 modules, 600 services: first in the process", first, "ms", 80);
        table.Value("the same with a warm kernel and new modules", further, "ms", 80);

        Start(typeof(KernelBench).Assembly, out GameLoop loop);
        table.Allocates("frame with 60 tickables and 60 actions", loop.Step);
    }

    private static double Start(Assembly modules, out GameLoop loop)
    {
        var game = new GameLoop(Platform.Headless());
        _ = new SceneContexts(game.Scenes);
        game.Scenes.Register("App Environment", scene =>
            scene.Add(new AppContextInstaller(game, new AppSettingsFactory(_ => Settings), [typeof(Startup).Assembly, modules], "keystave.saves", "bench.saves")));
        long start = Stopwatch.GetTimestamp();
        game.Scenes.Load("App Environment");
        loop = game;
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>Binds 60 tickables and keeps 60 actions running.</summary>
    public sealed class TickingInstaller : ModuleInstaller<TickingLauncher>
    {
        public override void Install(IServicesRegistry services)
        {
            for (int i = 0; i < 60; i++)
            {
                services.Add<ITickable>().ImplementedBy<Tickable>().AsSingleton();
            }
        }
    }

    public sealed class TickingLauncher(ITickProvider ticks) : ModuleLauncher
    {
        private int count;

        public override void Launch()
        {
            for (int i = 0; i < 60; i++)
            {
                ticks.OnTick(() => count++);
            }
        }
    }

    private sealed class Tickable : ITickable
    {
        private int count;

        public void Tick() => count++;
    }
}
