using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Meta.Rewards.Presentation;

/// <summary>How rewards fly to their counters: lengths in units of the interface, times in seconds.</summary>
internal static class RewardsAnimationOptions
{
    /// <summary>How far around its reward an icon appears.</summary>
    public static readonly Spread BornRadius = new(30, 150);

    /// <summary>When it does: the farther out, the later.</summary>
    public static readonly Spread BornDelay = new(0.02f, 0.4f);

    public const Ease BornScaleCurve = Ease.OutBack;

    /// <summary>How long it hangs in the air before it leaves.</summary>
    public const float MoveDelay = 0.08f;

    public const float MoveSpeed = 1500;

    /// <summary>Hesitates, then is drawn in.</summary>
    public const Ease MoveCurve = Ease.InQuad;

    /// <summary>How long an icon takes to grow.</summary>
    public const float BornSeconds = 0.4f;
}
