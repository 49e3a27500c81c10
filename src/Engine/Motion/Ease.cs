namespace Brightloom.Engine.Motion;

/// <summary>
/// How a motion speeds up and slows down, by the names that tables use. "In" starts slowly, "Out" arrives slowly, "InOut"
/// does both. <see cref="Easing.At"/> gives the values; a shape with a name of its own is a <see cref="Curve"/>.
/// </summary>
public enum Ease
{
    Linear,

    // Easing counts on these families standing in threes.
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InQuint,
    OutQuint,
    InOutQuint,
    InExpo,
    OutExpo,
    InOutExpo,
    InCirc,
    OutCirc,
    InOutCirc,
    InElastic,
    OutElastic,
    InOutElastic,
    InBack,
    OutBack,
    InOutBack,
    InBounce,
    OutBounce,
    InOutBounce,

    // Known to tables, moved evenly: nothing in the game should flicker by its motion.
    Flash,
    InFlash,
    OutFlash,
    InOutFlash,
}
