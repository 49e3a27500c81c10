using System.Globalization;
using Brightloom.Vantra.Battle.Show.Looks;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>Numbers over enemies who are hit and over the hero when he is healed; his own wounds are felt otherwise.</summary>
public sealed class ShowNumbersSystem(World world, DamageNumbers numbers) : EntitySystem(world)
{
    /// <summary>Numbers of hits keep off the hero by this much.</summary>
    private const float HerosRoom = 1.1f;

    private readonly DamageOnCollisionSystem damage = world.Systems.Get<DamageOnCollisionSystem>();
    private readonly Query heroes = world.With<PlayerTag, HitPoints, LocalTransform>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private float healed;

    protected override void OnUpdate()
    {
        Vector2 hero = players.Count > 0 ? players.Single().Position : default;
        numbers.Advance(Delta, hero);
        foreach (ref readonly VisualHit hit in damage.Hits)
        {
            if (hit.HitTeam == TeamId.Enemy)
            {
                float head = looks.TryGet(hit.HitEntity, out Appearance look) ? look.Size * 0.4f : 0;
                Vector2 place = hit.Position + new Vector2(0, head);
                if (Vector2.DistanceSquared(place, hero) > HerosRoom * HerosRoom)
                {
                    numbers.Show(hit.Critical ? NumberKind.Critical : NumberKind.Hit, hit.Damage, place, hit.HitEntity);
                }
            }
        }

        ShowHealing();
    }

    private void ShowHealing()
    {
        foreach (EntityRow hero in heroes)
        {
            // Slow healing adds up until there is a whole point to show.
            healed += Math.Max(0, healths[hero].PrevFrameHealing);
            if (healed >= 1)
            {
                numbers.Show(NumberKind.Heal, healed, transforms[hero].Point + Vector2.UnitY, hero);
                healed = 0;
            }
        }
    }
}

/// <summary>Writes numbers as short as they must be to be read in a fight: 9999, 12K, 3M. Parts are cut off, not rounded.</summary>
public static class NumberText
{
    public const int MostLetters = 12;

    /// <summary>Returns how many letters it has written.</summary>
    public static int Write(float number, Span<char> text)
    {
        (float shown, char unit) = number switch
        {
            >= 1_000_000 => (number / 1_000_000, 'M'),
            >= 10_000 => (number / 1000, 'K'),
            _ => (number, '\0'),
        };
        ((long)shown).TryFormat(text, out int length, default, CultureInfo.InvariantCulture);
        if (unit != '\0')
        {
            text[length++] = unit;
        }

        return length;
    }
}
