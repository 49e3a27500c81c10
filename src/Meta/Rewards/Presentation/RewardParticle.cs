using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Ui.Painting;

namespace Brightloom.Vantra.Meta.Rewards.Presentation;

/// <summary>One icon on its way from a reward to where that is counted, with a thread of light behind it.</summary>
internal sealed class RewardParticle : Element
{
    private const float IconSize = 84;
    private const int ThreadLength = 20;
    private const float ThreadSeconds = 0.2f;
    private static readonly Color Light = Color.Hex("#FFD98A");
    private readonly string icon;
    private readonly Vector2 start;
    private readonly Vector2 bend;
    private readonly Vector2 goal;
    private readonly float delay;

    public RewardParticle(string icon, Vector2 from, Vector2 stray, Vector2 goal)
    {
        this.icon = icon;
        this.goal = goal;
        start = from + stray;

        // It leaves the way it was thrown, so that the icons of one reward fan out and meet again.
        bend = start + (stray * 2);
        delay = RewardsAnimationOptions.BornDelay.Least
            + (stray.Length() / RewardsAnimationOptions.BornRadius.Most * RewardsAnimationOptions.BornDelay.Most);
        Width = Length.Fill;
        Height = Length.Fill;
    }

    private float Growth { get; set => Set(ref field, value, Change.Look); }

    private float Way { get; set => Set(ref field, value, Change.Look); }

    /// <summary>How much is left of the spark with which it lands.</summary>
    private float Spark { get; set => Set(ref field, value, Change.Look); }

    private float Seconds => Vector2.Distance(start, goal) / RewardsAnimationOptions.MoveSpeed;

    public async Task Fly(Action landed)
    {
        await this.Tween(share => Growth = share)
            .After(delay).For(RewardsAnimationOptions.BornSeconds).Ease(RewardsAnimationOptions.BornScaleCurve).Unscaled();
        if (await this.Tween(share => Way = share)
            .After(RewardsAnimationOptions.MoveDelay).For(Seconds).Ease(RewardsAnimationOptions.MoveCurve).Unscaled())
        {
            landed();
            await this.Tween(share => Spark = 1 - share).For(0.3f).Unscaled();
            Destroy();
        }
    }

    protected override void Paint(Painter painter)
    {
        if (Way == 1)
        {
            PaintAt(painter, "Effects/spark", goal, IconSize * 1.2f * Spark, Color.White);
            return;
        }

        float step = ThreadSeconds / Seconds / ThreadLength;
        for (int i = ThreadLength; i > 0 && Way > 0; i--)
        {
            float thin = 1 - (i / (ThreadLength + 1f));
            PaintAt(painter, "Effects/glow", PlaceAt(Math.Max(0, Way - (i * step))), IconSize * 0.7f * thin, Light.Fade(0.6f * thin));
        }

        PaintAt(painter, icon, PlaceAt(Way), IconSize * Growth, Color.White);
    }

    private static void PaintAt(Painter painter, string picture, Vector2 place, float size, Color tint) =>
        painter.Draw(painter.Pictures.Get(picture), new Rect(place.X - (size / 2), place.Y - (size / 2), size, size), tint);

    private Vector2 PlaceAt(float way) => Vector2.Lerp(Vector2.Lerp(start, bend, way), Vector2.Lerp(bend, goal, way), way);
}

/// <summary>Above everything else, rewards fly across it. The player goes on with whatever is below.</summary>
internal sealed class RewardsAnimationCanvas : Window
{
    private readonly Element sky = new() { Width = Length.Fill, Height = Length.Fill, BlocksInput = false };

    protected override bool IsPopup => true;

    protected override WindowBackground Background => WindowBackground.None;

    protected override UiFader Fader { get; } = new AlphaFader(seconds: 0);

    /// <summary>Lets one icon fly. Ends when nothing is to be seen of it any more.</summary>
    /// <param name="stray">How far from its reward it appears.</param>
    /// <param name="landed">Called when it arrives; never if something ends it before.</param>
    public Task Fly(string icon, Vector2 from, Vector2 stray, Vector2 to, Action landed) =>
        sky.Attach(new RewardParticle(icon, from, stray, to)).Fly(landed);

    protected override Element Build() => sky;
}
