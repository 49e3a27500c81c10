/*
 * Finishes the return that PreventPlayerDeathSystem begins when it sets IsReviving and the Timer.
 * Until the Timer runs out, the hero is struck from the touches of all dealers on each update.
 * Then BringBack spends his first AdditionalLife: health is added at once, while shield and effect
 * wait for EndSimulation. The spent field carries that life out of the loop to the Revived event.
 */
namespace Brightloom.Vantra.Battle.Rules.Player;

/// <summary>Brings the hero back after a while in which nothing touches him.</summary>
public sealed class RevivePlayerSystem(World world) : EntitySystem(world)
{
    private readonly Query heroes = world.With<Revive, HitPoints, Items<AdditionalLife>>().With<LocalTransform>();
    private readonly Query dealers = world.With<Items<DamagingCollision>>();
    private readonly Components<Revive> revives = world.Of<Revive>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<Items<AdditionalLife>> lives = world.Of<Items<AdditionalLife>>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<Items<DamagingCollision>> collisions = world.Of<Items<DamagingCollision>>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();
    private AdditionalLife? spent;

    /// <summary>The <see cref="AdditionalLife.Id"/> of the life that was spent.</summary>
    public event Action<string>? Revived;

    protected override void OnUpdate()
    {
        foreach (EntityRow hero in heroes)
        {
            ref Revive revive = ref revives[hero];
            if (!revive.IsReviving)
            {
                continue;
            }

            ForgetTouchesOf(hero);
            revive.Timer -= Delta;
            if (revive.Timer <= 0)
            {
                revive.IsReviving = false;
                BringBack(hero);
            }
        }

        // Outside of the loop, as whoever listens may change the world.
        if (spent is { } life)
        {
            // Cleared before the call, so that a listener that throws doesn't cause the same life
            // to be announced again.
            spent = null;
            Revived?.Invoke(life.Id);
        }
    }

    /// <summary>Who still stands at him when he returns has to strike anew.</summary>
    private void ForgetTouchesOf(Entity hero)
    {
        foreach (EntityRow dealer in dealers)
        {
            Items<DamagingCollision> touches = collisions[dealer];
            // Backwards, as RemoveAt moves later entries down and a forward loop would skip the
            // one after each removal.
            for (int i = touches.Count - 1; i >= 0; i--)
            {
                if (touches[i].HitEntity == hero)
                {
                    touches.RemoveAt(i);
                }
            }
        }
    }

    private void BringBack(Entity hero)
    {
        // There is no check for an empty list here: PreventPlayerDeathSystem starts a return only
        // with a life at hand, and it must remain until now.
        AdditionalLife life = lives[hero][0];
        lives[hero].RemoveAt(0);
        // A share of the full health: 0.5 with a MaxValue of 200 asks for 100.
        healths[hero].AddHp(life.HpToRestore * healths[hero].MaxValue);
        CommandBuffer commands = endSimulation.CreateBuffer();
        if (life.ImmunityAfterRevive > 0)
        {
            commands.Add(hero, Shield.For(life.ImmunityAfterRevive));
        }

        if (life.EffectOnRevive is { } template)
        {
            commands.Add(commands.Create(template), LocalTransform.AtPoint(transforms[hero].Point));
        }

        spent = life;
    }
}
