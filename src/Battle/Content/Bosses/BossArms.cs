using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Vantra.Battle.Content.Skills;
using Brightloom.Vantra.Battle.Show.Looks;

namespace Brightloom.Vantra.Battle.Content.Bosses;

/// <summary>Makes what one boss fights with, and the signs by which the player knows what comes.</summary>
public sealed class BossArms(string boss, IBossParametersConfig? stage, IPictures pictures, CreepTemplates creeps)
{
    /// <summary>Between the first sign of an attack and the blow.</summary>
    public const float WarningSeconds = 0.8f;

    private static readonly Color Danger = Color.Hex("#FF3B5C");

    /// <param name="name">By which a stage may change it.</param>
    public Template Weapon(string name, WeaponDesign design) => (stage?.Apply(name, design) ?? design).CreateForEnemy(name, pictures);

    /// <summary>A weapon that begins with the first run; before each, a lane points at the hero.</summary>
    public Template Aimed(string name, WeaponDesign design, float length)
    {
        Template weapon = Weapon(name, design with { FirstDelay = WarningSeconds });
        AddLane(weapon.Child("aim").With(LocalTransform.At(default)).With<RotateToPlayer>(), length).With<SeenBeforeRush>();
        return weapon;
    }

    /// <summary>A weapon that strikes after a warning of its own.</summary>
    public Template Announced(string name, WeaponDesign design, float size)
    {
        Template weapon = Weapon(name, design with { FirstDelay = WarningSeconds });
        AddCircle(weapon.Child("warning").With(new EntityLifetime(WarningSeconds)), size, WarningSeconds);
        return weapon;
    }

    /// <summary>A weapon that calls creeps out of the ground.</summary>
    public Template Call(string name, SummonWeaponDesign design) =>
        design.Arm(new Template(name), boss, creeps.Get(design.Creep), pictures);

    /// <summary>A circle on the ground that fills until the blow.</summary>
    public Template Ring(float size) => AddCircle(new Template("warning"), size, WarningSeconds);

    /// <summary>A lane that points at the hero and fills until the dash.</summary>
    public Template Trail(float length)
    {
        Template trail = new Template("trail").With(LocalTransform.At(default)).With<RotateToPlayer>();
        AddLane(trail, length);
        return trail;
    }

    /// <summary>Where a boss will appear.</summary>
    internal Template Marker() => AddCircle(new Template(BossWaveBehaviour.Marker), 4.5f, BossWaveBehaviour.SecondsToBoss)
        .With<BossMarker>()
        .With<KillWithBoss>()
        .With<WaveId>();

    private Template AddLane(Template pivot, float length)
    {
        Picture[] frames = pictures.Frames("Battle/warn-lane");
        return pivot.Child("lane")
            .With(LocalTransform.At(new Vector3(length / 2, 0, 0)))
            .With(Appearance.Of(frames, length) with { IsFlat = true, Tint = Danger })
            .With(new FrameAnimation { Count = frames.Length, Period = WarningSeconds / frames.Length });
    }

    private Template AddCircle(Template sign, float size, float seconds)
    {
        sign.With(LocalTransform.At(default))
            .With(Appearance.Of(pictures.Frames("Battle/warn-circle"), size) with { IsFlat = true, Tint = Danger })
            .With(new LookChange(0.15f) { FromSize = 0.6f, Growth = Ease.OutBack, FromTint = Danger, ToTint = Danger });
        sign.Child("filling")
            .With(LocalTransform.At(default))
            .With(Appearance.Of(pictures.Frames("Battle/warn-disc"), size) with { IsFlat = true, Tint = Danger })
            .With(new LookChange(seconds) { FromSize = 0, Growth = Ease.Linear, FromTint = Danger.Fade(0.4f), ToTint = Danger.Fade(0.75f) });
        return sign;
    }
}
