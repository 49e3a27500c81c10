using System.Diagnostics;
using System.Numerics;
using Brightloom.Bench.Harness;
using Brightloom.Desktop.Pictures;
using Brightloom.Desktop.Window;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Sound;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Keystave.Injection;

namespace Brightloom.Bench.Nights;

/// <summary>
/// A night in the real game with all that is shown, and how long one core works for each step and each picture. What the
/// graphics card does with a picture isn't in it: many machines that measure have none.
/// </summary>
internal sealed class WatchedNight
{
    private const int StepsPerPicture = 10;

    private readonly List<Moment> moments = [];
    private GameStageDirector? director;
    private Query? enemies;

    /// <summary>Plays one to its end with a hero who can't fall, and compares its thickest minute with what we want.</summary>
    public static void Measure(BenchTable table, string name, int attack)
    {
        var night = new WatchedNight();
        night.Play(new NightOrder(name, attack, Health: int.MaxValue / 4, Seed: 1));
        Moment[] thickest = night.moments.GroupBy(moment => (int)(moment.Time / 60)).MaxBy(minute => minute.Average(moment => moment.Alive))!.ToArray();
        table.Note($"{name} as it is shown: enemies in minute {(int)(thickest[0].Time / 60) + 1}", $"{thickest.Average(moment => moment.Alive):0}");
        table.Value("  a step", thickest.Average(moment => moment.Step.TotalMicroseconds), "us", 2000);
        table.Value("  bytes in most of them", BenchTable.Median(thickest.Select(moment => (double)moment.StepBytes)), "B", 0);
        table.Value("  a picture, without the graphics card's part", thickest.Average(moment => moment.Picture.TotalMicroseconds), "us", 4000);
        table.Value("  bytes in most of them", BenchTable.Median(thickest.Select(moment => (double)moment.PictureBytes)), "B", 0);
    }

    private void Play(NightOrder order)
    {
        var resources = new ResourceFiles(ResourceFiles.FindFolder());
        UserFolder folder = UserFolder.Temporary();
        var screen = new Screen();
        using var window = new RaylibWindow("Night", screen, new Vector2(540, 960));
        using var atlas = new Atlas(window.Renderer, folder.Cache);
        var pictures = new SvgPictures(resources.FolderOf("Art"), loud: true, atlas, screen.Density);
        var platform = new Platform(screen, new NoCard(), pictures, new SkiaGlyphs(atlas), new SilentSound()) { Resources = resources, Folder = folder };
        int steps = 0;
        PlayedNight.Play(order, platform, Begin, loop =>
        {
            (TimeSpan step, long stepBytes) = Cost(loop.Step);
            if (++steps % StepsPerPicture == 0)
            {
                (TimeSpan picture, long pictureBytes) = Cost(loop.Paint);
                pictures.Update(screen.Density);
                if (director?.State == TimelineState.Running)
                {
                    moments.Add(new Moment(director.Time, enemies!.Count(), step, stepBytes, picture, pictureBytes));
                }
            }
        });
    }

    private void Begin(GameLoop loop, Container stage)
    {
        director = stage.Resolve<GameStageDirector>();
        enemies = stage.Resolve<World>().With<EnemyTag>();
    }

    private static (TimeSpan Time, long Bytes) Cost(Action work)
    {
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        long start = Stopwatch.GetTimestamp();
        work();
        return (Stopwatch.GetElapsedTime(start), GC.GetAllocatedBytesForCurrentThread() - bytes);
    }

    private readonly record struct Moment(float Time, int Alive, TimeSpan Step, long StepBytes, TimeSpan Picture, long PictureBytes);

    /// <summary>Takes the finished list of a picture and leaves it at that.</summary>
    private sealed class NoCard : IRenderer
    {
        public void Draw(DrawList list, Color background)
        {
        }
    }
}
