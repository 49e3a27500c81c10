namespace Brightloom.Vantra.Battle.Rules.Player;

/// <summary>The hero's return to life; he stands still meanwhile.</summary>
public struct Revive
{
    public bool IsReviving;
    public float Timer;
    public float TimeToRevive;
}

/// <summary>An item on the hero: a death that he survives. The first of them is spent first.</summary>
public struct AdditionalLife
{
    /// <summary>Tells listeners where it came from.</summary>
    public string Id;

    /// <summary>The share of the full health he comes back with.</summary>
    public float HpToRestore;

    /// <summary>Seconds without harm after his return.</summary>
    public float ImmunityAfterRevive;

    /// <summary>Appears where he returns.</summary>
    public Template? EffectOnRevive;
}

/// <summary>Turns the death of a hero who has another life into the beginning of his return.</summary>
public sealed class PreventPlayerDeathSystem(World world)
    : EntitySystem(world, world.With<Revive, HitPoints, Items<AdditionalLife>>())
{
    private readonly Components<Revive> revives = world.Of<Revive>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<Items<AdditionalLife>> lives = world.Of<Items<AdditionalLife>>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        foreach (EntityRow hero in Entities)
        {
            ref Revive revive = ref revives[hero];
            if (!healths[hero].IsAlive && !revive.IsReviving && lives[hero].Count > 0)
            {
                revive.IsReviving = true;
                revive.Timer = revive.TimeToRevive;

                // Recorded after the blow that killed him, so nobody ever sees him marked.
                endSimulation.CreateBuffer().Remove<DestroyEntityTag>(hero);
            }
        }
    }
}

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
            spent = null;
            Revived.Raise(life.Id);
        }
    }

    /// <summary>Who still stands at him when he returns has to strike anew.</summary>
    private void ForgetTouchesOf(Entity hero)
    {
        foreach (EntityRow dealer in dealers)
        {
            Items<DamagingCollision> touches = collisions[dealer];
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
        AdditionalLife life = lives[hero][0];
        lives[hero].RemoveAt(0);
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

/// <summary>Tells when the hero has died and has no other life.</summary>
public sealed class CheckPlayerIsAliveSystem(World world) : EntitySystem(world, world.With<PlayerTag, DestroyEntityTag>())
{
    public event Action? GameOver;

    protected override void OnUpdate() => GameOver.Raise();
}

/// <summary>Keeps a hero who has no other life where he fell, until it is decided what becomes of him.</summary>
public sealed class FallenHero(World world)
{
    private Entity Hero => world.Of<PlayerTag>().Only();

    /// <summary>Nobody is asked what a fallen hero should learn.</summary>
    private GrowExperienceSystem Learning => world.Systems.Get<GrowExperienceSystem>();

    public void StayDown()
    {
        world.Remove<DestroyEntityTag>(Hero);
        ref Revive revive = ref world.Of<Revive>()[Hero];
        revive.IsReviving = true;
        revive.Timer = float.MaxValue;
        Learning.Enabled = false;
    }

    /// <summary>
    /// He comes back as with any other life of his, with all his health and some seconds without harm; a firework makes room.
    /// </summary>
    public void ComeBack()
    {
        Vector2 above = world.Of<LocalTransform>()[Hero].Point + new Vector2(0, 0.5f);
        world.Systems.Get<SpawnBoxDropSystem>().Request(new BoxDrop(BoxDropType.Bomb, above, IgnoreByStatistic: true));
        world.Of<Items<AdditionalLife>>()[Hero].Add(new AdditionalLife { Id = "", HpToRestore = 1, ImmunityAfterRevive = 3 });
        world.Of<Revive>()[Hero].IsReviving = false;
        Learning.Enabled = true;
    }
}
