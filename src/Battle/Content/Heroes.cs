using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Physics;
using Brightloom.Vantra.Battle.Show.Looks;

namespace Brightloom.Vantra.Battle.Content;

/// <summary>The lamplighter's apprentice.</summary>
public static class Heroes
{
    /// <summary>What he has by himself, without talents and equipment.</summary>
    public const int Hp = 100;

    /// <inheritdoc cref="Hp"/>
    public const int Attack = 10;

    private const float Speed = 4.6f;
    private const float CollectRange = 1.6f;

    /// <summary>A crowd would bury him, so he covers everybody and his own shots, but not those of his enemies.</summary>
    private const float InFront = -25;

    /// <summary>His lantern lights those who crowd around him, so that he is found at a glance among hundreds.</summary>
    private static readonly Color Shine = Color.Hex("#FFC06A").Fade(0.5f);

    /// <param name="stats">How strong he is; without them, as he is by himself.</param>
    public static Template Create(IPictures pictures, PlayerStartingStats? stats = null)
    {
        var idle = new FrameAnimation { Start = 0, Count = 4, Period = 0.16f };
        Template hero = new Template("hero")
            .With<PlayerTag>()
            .With(new TeamMarker { TeamId = TeamId.Player })
            .With(LocalTransform.At(new Vector3(0, 0, InFront)))
            .With<Velocity>()
            .With(new Collider
            {
                Kind = ColliderKind.Body,
                Category = CollisionLayers.Player,
                Mask = CollisionLayers.Wall, // Creeps give way to the hero and never hold him up.
                Shape = Shape.Circle(0.38f),
            })
            .With(new MoveSpeed(Speed))
            .With(new HitPoints(stats?.Hp ?? Hp, stats?.Def ?? 0))
            .With<FrameReceivedActualDamage>()
            .With<PlayerData>()
            .With<Steering>()
            .With<PlayerMoveDelta>()
            .With<PlayerTile>()
            .With(new PlayerAttackReference { AttackWithoutModifier = stats?.Attack ?? Attack })
            .With(new AdditionalHeal { Value = stats?.AdditionalHeal ?? 0 })
            .With(new CollectDropField { BaseDistance = CollectRange })
            .With(new Revive { TimeToRevive = 1.5f })
            .WithItems<AdditionalLife>()
            .With(Appearance.Of(pictures.Frames("Characters/hero"), 1.9f) with { Shadow = 1.1f, Rim = Color.Hex("#FFF3CF") })
            .With<BodyLanguage>()
            .With(new DeathBurst { Style = Shreds(pictures) with { Count = 24, Speed = new(2, 7), Life = new(0.5f, 0.9f) } })
            .With(idle)
            .With(new AnimationStates { Idle = idle, Run = new FrameAnimation { Start = 4, Count = 6, Period = 0.07f } });
        hero.Child("heading")
            .With(LocalTransform.At(new Vector3(0, -0.1f, 0)))
            .With<RotateWithPlayer>()
            .Child("arrow")
            .With(LocalTransform.At(new Vector3(1.45f, 0, 0)))
            .With<DisableRenderingOnStopMoving>()
            .With(Appearance.Of(pictures.Frames("Battle/arrow"), 0.45f) with { IsFlat = true, Tint = Color.Hex("#FFC93C").Fade(0.8f) });
        hero.Child("shine")
            .With(LocalTransform.At(new Vector3(0, 0.1f, 3)))
            .With(Appearance.Of(pictures.Frames("Effects/light"), 4.2f) with { Tint = Shine });
        hero.Child("hurtbox")
            .With<Hurtbox>()
            .With(LocalTransform.At(default))
            .With(new Collider { Kind = ColliderKind.Sensor, Mask = CollisionLayers.Enemy, Shape = Shape.Circle(0.42f) });
        return hero;
    }

    /// <summary>What a blow tears from his coat and scarf.</summary>
    public static BurstStyle Shreds(IPictures pictures) => new()
    {
        Pictures = pictures.Frames("Effects/thread-curl"),
        Tints = [Color.Hex("#FFC93C"), Color.Hex("#F2545B")],
        Count = 6,
        Distance = new(0.2f, 0.4f),
        Speed = new(2.5f, 4.5f),
        Drag = 0.95f,
        Gravity = -4,
        Life = new(0.3f, 0.45f),
        Size = new(0.25f, 0.35f),
        Spin = new(-360, 360),
    };
}
