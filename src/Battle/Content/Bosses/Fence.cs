/*
 * Builds the template for one piece of the barrier around a boss fight: the piece itself is a
 * sensor that stings the hero, and its child "post" is the solid wall. Find answers to the one id
 * in Name and gives null for others. It keeps nothing, so each call with that id builds a new
 * template.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Physics;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Battle.Show.Sounds;

namespace Brightloom.Vantra.Battle.Content.Bosses;

/// <summary>Pins that shoot out of the ground around a boss fight. Nobody gets through, and whoever leans on them is stung.</summary>
public sealed class Fence(IPictures pictures) : ISpawnables
{
    /// <summary>As the tables call it.</summary>
    public const string Name = "fence";

    private const float Size = 1.7f;
    private const float SecondsToOpen = 0.5f;

    public Template? Find(string id) => id == Name ? Create() : null;

    private Template Create()
    {
        Picture[] frames = pictures.Frames("Battle/fence");
        // The sensor's radius of 0.8 reaches 0.1 past the post's 0.7, so a hero whom the post
        // stops can still touch what stings. Keep it the larger of the two.
        Template piece = new Template(Name)
            .With<BossBoundariesTag>()
            .With(new KillWithBoss { Delay = SecondsToOpen })
            .With(LocalTransform.At(default))
            .With(new TeamMarker { TeamId = TeamId.Enemy })
            .With(new Collider { Kind = ColliderKind.Sensor, Mask = CollisionLayers.Player, Shape = Shape.Circle(0.8f) })
            .With(new DamageAmount { Multiplier = 1 })
            .With(new DamageMarker { Type = DamageType.Melee })
            .With(new DamageSource { Id = Name })
            .With(new SkipDamageWeapon { Delay = 1 })
            .WithItems<DamagingCollision>()
            .With(Appearance.Of(frames, Size) with { Shadow = Size * 0.7f, IsInNight = true })
            .With(new FrameAnimation { Count = frames.Length, Period = 0.15f, BeginsAnywhere = true })
            .With(new LookChange(0.35f) { FromSize = 0, Growth = Ease.OutBack })
            .With<ShrinksAtEnd>()
            .With(new EntitySounds { Start = "fence", End = "fence_end" });
        // A child of its own, as the Collider of the piece is already taken by the sensor.
        piece.Child("post")
            .With(LocalTransform.At(default))
            .With(new Collider { Kind = ColliderKind.Wall, Category = CollisionLayers.Wall, Shape = Shape.Circle(0.7f) });
        return piece;
    }
}
