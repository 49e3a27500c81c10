using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Battle.Content;

/// <summary>The colour in which an enemy flashes, by what has hit it: plain white but for fire, ice and sparks.</summary>
public static class HitColors
{
    private static readonly Color Fire = Color.Hex("#FFB060");
    private static readonly Color Spark = Color.Hex("#9FF0FF");

    private static readonly Dictionary<string, Color> BySource = new()
    {
        ["Molotov"] = Fire,
        ["MolotovEvo"] = Fire,
        ["MineMolotovEvo"] = Fire,
        ["Lightning"] = Spark,
        ["LightningEvo"] = Spark,
        ["MineLightningEvo"] = Spark,
        ["LaserChaser"] = Spark,
        ["LaserChaserEvo"] = Spark,
    };

    /// <param name="source">The <see cref="Battle.Rules.Damage.DamageSource"/> of the hit.</param>
    public static Color Of(string? source) => source is null ? Color.White : BySource.GetValueOrDefault(source, Color.White);
}
