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
