/*
 * Starts a sample battle with a fixed seed on a headless platform and calls the update of its run
 * directly, so the game loop's own step isn't part of the figure.
 */
using Brightloom.Bench.Harness;
using Brightloom.Engine.Frame;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Tools.Screens.Battle;
using Keystave.Injection;

namespace Brightloom.Bench;

/// <summary>What the rules of the battle cost when there is nobody to apply them to.</summary>
internal static class BattleKernelBench
{
    public static void Run(BenchTable table)
    {
        var loop = new GameLoop(Platform.Headless());
        loop.UseThisThread();
        using Container services = SampleBattle.Start(loop, new BattleSettings(Seed: 1));
        var battle = services.Resolve<BattleRun>();
        // Each call moves the same battle on by one fixed step.
        table.Timed("an empty frame with all systems", () => battle.Update(FrameClock.StepSeconds), goalMilliseconds: 0.1);
        table.Allocates("bytes a frame", () => battle.Update(FrameClock.StepSeconds));
    }
}
