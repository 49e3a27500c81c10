/*
 * Turns damage to the hero into a flinch, a burst of shreds, a red edge and a vibration. One
 * cooldown governs all of these, so they come together or not at all. The alarm is also told the
 * hero's health once per update, wounded or not.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Framework.Vibration;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Show.Looks;
using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>Lets the player see and feel the hero's wounds, but only so many a second.</summary>
public sealed class FeelWoundsSystem(
    World world, Alarm alarm, Particles particles, IPictures pictures, IVibration vibration, IHitVibrationConfig config) : EntitySystem(world)
{
    private static readonly Color Blush = Color.Hex("#FF3B5C70");

    private readonly BurstStyle shreds = Heroes.Shreds(pictures);

    private readonly Query heroes = world.With<PlayerTag, HitPoints, FrameReceivedActualDamage>().With<LocalTransform>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<FrameReceivedActualDamage> received = world.Of<FrameReceivedActualDamage>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<BodyLanguage> bodies = world.Of<BodyLanguage>();
    private float cooldown;

    protected override void OnUpdate()
    {
        cooldown -= Delta;
        // Without a hero the alarm hears of full health, so the glow of danger goes out.
        float health = 1;
        foreach (EntityRow hero in heroes)
        {
            health = healths[hero].Share;
            // A wound during the cooldown is not remembered here: it is felt only if the flag is
            // set in an update after the time has run out.
            if (received[hero].DamageReceived && cooldown <= 0)
            {
                cooldown = config.Cooldown;
                // The query doesn't ask for BodyLanguage, so it has to be checked before use.
                if (bodies.Has(hero))
                {
                    bodies[hero].Pain = 1;
                    bodies[hero].Flash = Blush;
                }

                particles.Burst(shreds, transforms[hero].Point);
                alarm.Pulse();
                vibration.Play(config.Type, rumble: false);
            }
        }

        // Runs in quiet updates too, because the alarm's pulse and heartbeat move only here.
        alarm.Advance(Delta, health);
    }
}

[Config("hit_vibrations", typeof(HitVibrationConfig))]
public interface IHitVibrationConfig
{
    HapticTypes Type { get; }

    /// <summary>Seconds in which further wounds of the hero stay unsaid, by the hand as by the eye.</summary>
    float Cooldown { get; }
}

public sealed class HitVibrationConfig : ConfigFile, IHitVibrationConfig
{
    public HapticTypes Type { get; set; } = HapticTypes.MediumImpact;

    public float Cooldown { get; set; } = 0.6f;
}
