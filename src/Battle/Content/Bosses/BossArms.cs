using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Battle.Content.Skills;
using Brightloom.Vantra.Battle.Show.Looks;

namespace Brightloom.Vantra.Battle.Content.Bosses;

/// <summary>Makes what one boss fights with, and the signs by which the player knows what comes.</summary>
public sealed class BossArms(string boss, IBossParametersConfig? stage, IPictures pictures, CreepTemplates creeps)
{
    /// <summary>Between the first sign of an attack and the blow.</summary>
    public const float WarningSeconds = 0.8f;

    private const float MarkerSize = 4.5f;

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
        DangerSigns.AddCircle(weapon.Child("warning").With(new EntityLifetime(WarningSeconds)), size, WarningSeconds, pictures);
        return weapon;
    }

    /// <summary>A weapon that calls creeps out of the ground.</summary>
    public Template Call(string name, SummonWeaponDesign design) =>
        design.Arm(new Template(name), boss, creeps.Get(design.Creep), pictures);

    /// <summary>A circle on the ground that fills until the blow.</summary>
    public Template Ring(float size) => DangerSigns.AddCircle(new Template("warning"), size, WarningSeconds, pictures);

    /// <summary>A lane that points at the hero and fills until the dash.</summary>
    public Template Trail(float length)
    {
        Template trail = new Template("trail").With(LocalTransform.At(default)).With<RotateToPlayer>();
        AddLane(trail, length);
        return trail;
    }

    /// <summary>Where a boss will appear.</summary>
    internal Template Marker() => DangerSigns.AddCircle(new Template(BossWaveBehaviour.Marker), MarkerSize, BossWaveBehaviour.SecondsToBoss, pictures)
        .With<BossMarker>()
        .With<KillWithBoss>()
        .With<WaveId>();

    /// <summary>The mark stays until he has landed on it.</summary>
    internal void AddLanding(Template boss) => DangerSigns.AddFullCircle(boss, MarkerSize, BossArrival.FallSeconds, pictures);

    private Template AddLane(Template pivot, float length)
    {
        Picture[] frames = pictures.Frames("Battle/warn-lane");
        return pivot.Child("lane")
            .With(LocalTransform.At(new Vector3(length / 2, 0, 0)))
            .With(Appearance.Of(frames, length) with { IsFlat = true, Tint = DangerSigns.Color })
            .With(new FrameAnimation { Count = frames.Length, Period = WarningSeconds / frames.Length });
    }
}
