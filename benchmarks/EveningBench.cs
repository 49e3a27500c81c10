using System.Numerics;
using Brightloom.Bench.Harness;
using Brightloom.Engine.Frame;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Tutorial;
using Keystave.Scenes;

namespace Brightloom.Bench;

/// <summary>An hour of play in one go: from the lobby into a night, five minutes there, and home again, twelve times.</summary>
internal sealed class EveningBench
{
    private const int Nights = 12;
    private const int MinutesInANight = 5;

    private readonly GameLoop loop = new(Platform.Headless());
    private readonly SceneContexts services;

    private EveningBench()
    {
        loop.UseThisThread();
        services = new SceneContexts(loop.Scenes);
        loop.Scenes.Survivors.Add(TutorialsLauncherOption.Off());
        GameStart.Play(loop);
        PlayUntil(() => loop.Scenes.Find(SceneNames.Lobby) is not null);
    }

    public static void Run(BenchTable table)
    {
        var evening = new EveningBench();
        var megabytes = new List<double>();
        for (int night = 0; night < Nights; night++)
        {
            evening.PlayNight(night % 2 == 0 ? "workshop" : "loom");
            megabytes.Add(GC.GetTotalMemory(forceFullCollection: true) / 1e6);
        }

        // Both nights have been seen by then, and all that is kept for the next time is there.
        table.Note("memory in the lobby after 20 minutes", $"{megabytes[3]:0.0} MB");
        table.Value("what it grows by until the hour is over", megabytes[^1] - megabytes[3], "MB", 1);
    }

    private void PlayNight(string name)
    {
        Task<bool> start = Resolve<IBattleStarter>().Start(new EpisodeInfo(1, "episode." + name), BattleMode.Default, hero =>
        {
            hero.Attack = 200;
            hero.Hp = 1_000_000;
        });
        PlayUntil(() => start.IsCompleted);
        for (int step = 0; step < MinutesInANight * 60 * 60; step++)
        {
            // A finger that pulls the hero this way and that. Where a window is open, it is on one of the skills.
            Vector2 finger = loop.Screen.Pixels / 2;
            switch (step % 60)
            {
                case 0:
                    loop.Input.PointerDown(finger);
                    break;
                case 10:
                    loop.Input.PointerMove(finger + new Vector2(MathF.Sin(step), MathF.Cos(step)) * 100);
                    break;
                case 55:
                    loop.Input.PointerUp(finger);
                    break;
            }

            loop.Step();
        }

        Resolve<IStageFlow>().AbortLevel();
        PlayUntil(() => loop.Scenes.Find(SceneNames.Lobby) is not null);
    }

    private void PlayUntil(Func<bool> holds)
    {
        while (!holds())
        {
            loop.Step();
        }
    }

    private T Resolve<T>() => (T)services.Newest!.Resolve(typeof(T));
}
