using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Battle.Show.Sounds;

namespace Brightloom.Vantra.Battle.Content.Skills;

/// <summary>What a shot leaves where it ends.</summary>
/// <param name="Count">As many; those that fly leave evenly in all directions.</param>
/// <param name="Scatter">How far from the end they may appear.</param>
/// <param name="Sound">What follows "weapon." in SoundTable.json.</param>
public sealed record EndDesign(ShotDesign Shot, int Count = 1, float Scatter = 0, string? Sound = null)
{
    internal SpawnOnEnd Create(string source, TeamId team, IPictures pictures)
    {
        Projectile projectile = Shot.Create(source, Sound, team, isMain: false, pictures);
        if (!projectile.Flies)
        {
            // A blast is heard once, not once more for everybody in it.
            projectile.Shot.With(new HitSound());
        }

        return new SpawnOnEnd { Projectile = projectile, Count = Count, Scatter = Scatter };
    }
}

/// <summary>What skills leave where they hit.</summary>
internal static class ShotBursts
{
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
