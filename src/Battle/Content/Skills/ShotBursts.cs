/*
 * Builds the shots that weapons leave behind through EndDesign; none has a Speed, so they stay
 * where they appear, and with Hits = 0 no number of hits ends them.
 */
namespace Brightloom.Vantra.Battle.Content.Skills;

/// <summary>What skills leave where they hit.</summary>
internal static class ShotBursts
{
    /// <summary>
    /// Hurts the same target again after 0.4 seconds, within 3 * 0.42 = 1.26 units.
    /// </summary>
    public static ShotDesign Fire => new()
    {
        Picture = "Shots/Molotov-fire",
        Size = 3,
        Girth = 0.42f,
        Damage = 0.7f,
        Hits = 0,
        HitPeriod = 0.4f,
        Life = 3,
        Step = 0.09f,
        IsFlat = true,
        IsUpright = true,
    };

    /// <summary>
    /// Hits within 0.46 of its size: size 5 reaches 2.3. Above size 4 the hero's blasts are drawn
    /// on the ground.
    /// </summary>
    public static ShotDesign Blast(float size, float damage, float knock) => new()
    {
        Picture = "Battle/blast",
        Size = size,
        Girth = 0.46f,
        Damage = damage,
        Hits = 0,
        Knock = knock,
        Life = 0.3f,
        IsBlast = true,
    };

    /// <summary>
    /// Lift raises only the picture: at size 2 by 0.86, while the hit circle of radius 0.6 stays at
    /// the place struck.
    /// </summary>
    public static ShotDesign Bolt(float size, float damage) => new()
    {
        Picture = "Shots/Lightning",
        Size = size,
        Girth = 0.3f,
        Lift = 0.43f,
        Damage = damage,
        Hits = 0,
        Life = 0.27f,
        IsBlast = true,
        IsUpright = true,
    };
}
