/*
 * Holds the table of creeps and turns one entry, together with its strength from the tables, into
 * a template. CreepTemplates looks an entry up by name, calls Create once and keeps the result;
 * BossKind.Create passes in a kind of its own that isn't in the table, and adds the boss's parts
 * to what comes back. Create puts on what all share, then what the entry asks for: flight, dash,
 * weapon, crown. Summons are left to CreepTemplates, which must register a template before it asks
 * for the creep that is called.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Physics;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Battle.Show.Sounds;

namespace Brightloom.Vantra.Battle.Content;

/// <summary>All creeps and the templates made of them.</summary>
public static class Creeps
{
    /// <summary>Seconds between two bites of one creep.</summary>
    private const float BitePeriod = 0.7f;

    /// <summary>
    /// The name is the key for everything: the search takes the first entry that bears it, the
    /// strength is asked for by it, and the picture is "Creeps/" plus the name unless Picture says
    /// otherwise, as for "great-beetle", which borrows the beetle's. A creep named in Summons must
    /// be in this list too, or CreepTemplates.Get throws when it makes the caller.
    /// </summary>
    public static IReadOnlyList<CreepKind> All { get; } =
    [
        // Balls of yarn: the everyday crowd.
        new("round", Size: 1.15f, Thread: "#B04BD8"),
        new("long", Size: 1.25f, Thread: "#39C6B3") { Step = 0.08f },
        new("needles", Size: 1.25f, Thread: "#F2545B"),
        new("fat", Size: 2, Thread: "#6DB35C") { Weight = 5, Step = 0.16f },

        // Small and many.
        new("dust-bunny", Size: 0.85f, Thread: "#C4B6DA") { Weight = 0, Step = 0.08f },

        // Over everybody's heads.
        new("moth", Size: 1.15f, Thread: "#CDBBFF") { Flies = true, Weight = 0, Step = 0.06f },
        new("lamb-ghost", Size: 1.5f, Thread: "#9FF0F0") { Flies = true, Weapon = EnemyWeapons.Ball },

        // Those that rush.
        new("pin-mouse", Size: 1.1f, Thread: "#FF7DB4") { Dash = new(2.2f, 0.5f, 0.7f, 7) },
        new("peg-crocodile", Size: 1.8f, Thread: "#8BD450") { Weight = 3, Dash = new(3.5f, 0.8f, 1, 5.5f) },

        // Hard shells.
        new("button-beetle", Size: 1.2f, Thread: "#4FA0FF") { Weight = 2 },
        new("great-beetle", Size: 3.4f, Thread: "#4FA0FF") { Picture = "Creeps/button-beetle", Weight = 20, Step = 0.22f },
        new("thimble-crab", Size: 1.35f, Thread: "#FF8A5B") { Weight = 3 },
        new("ribbon-snake", Size: 1.35f, Thread: "#E85BD0"),
        new("spool-robot", Size: 2, Thread: "#FF9A3D")
        {
            Weight = 8, Step = 0.16f, Weapon = EnemyWeapons.Needles,
        },

        // A conjurer: the rabbits come out of the ground.
        new("top-hat", Size: 1.7f, Thread: "#FFF1D6") { Weight = 2, Summons = new("dust-bunny", Amount: 3, Radius: 2.6f, Delay: 1.2f, Cooldown: 5) },

        // Guests of the later nights. The worm is one that marches: its waves have zones that push it straight on.
        new("scissor-jay", Size: 1.5f, Thread: "#52B7FF") { Flies = true, Step = 0.07f, Dash = new(2.6f, 0.6f, 0.8f, 7.5f) },
        new("zipper-worm", Size: 1.6f, Thread: "#B5E04A") { Weight = 3, Step = 0.1f },
        new("bobbin-mortar", Size: 1.6f, Thread: "#39C6B3") { Weight = 4, Step = 0.14f, Weapon = EnemyWeapons.Bobbin },
        new("pattern-owl", Size: 2, Thread: "#EFD3A2")
        {
            Flies = true, Weight = 3, Step = 0.1f, Summons = new("moth", Amount: 3, Radius: 2.4f, Delay: 1.2f, Cooldown: 5),
        },

        new("crowned-needles", Size: 2.2f, Thread: "#FFC93C")
        {
            Picture = "Creeps/needles", Weight = 6, IsElite = true, Weapon = EnemyWeapons.NeedlesAllAround,
        },
        new("crowned-spool", Size: 3, Thread: "#FFC93C")
        {
            Picture = "Creeps/spool-robot", Weight = 20, Step = 0.18f, IsElite = true, Dash = new(4, 0.9f, 1.1f, 4.5f),
        },
        new("crowned-hat", Size: 2.5f, Thread: "#FFC93C")
        {
            Picture = "Creeps/top-hat", Weight = 12, Step = 0.16f, IsElite = true,
            Summons = new("round", Amount: 5, Radius: 2, Delay: 1.2f, Cooldown: 6) { AngularOffset = 72 },
        },
    ];

    /// <summary>
    /// Speed, hit points, defense and attack come from values; looks, body and habits come from
    /// kind. Nothing is cached here, so each call gives a template of its own, which the caller may
    /// go on changing, as bosses do.
    /// </summary>
    public static Template Create(CreepKind kind, EnemyProperties values, IPictures pictures)
    {
        Picture[] frames = pictures.Frames(kind.Picture);
        // The body's radius is Size times Girth: "round" has 1.15 * 0.3 = 0.345. Flyers have only
        // other flyers in their mask, so neither walls nor walkers hold them up, while walkers
        // meet each other, the hero and walls. Steps limits the walk to the first frames of the
        // picture: a boss sets 4, because his frames 4 and 5 are for warning and attack and
        // mustn't show up in his walk.
        Template creep = new Template(kind.Name)
            .With<EnemyTag>()
            .With(new TeamMarker { TeamId = TeamId.Enemy })
            .With(LocalTransform.At(default))
            .With<Velocity>()
            .With(new Collider
            {
                Kind = ColliderKind.Body,
                Category = kind.Flies ? CollisionLayers.FlyingEnemy : CollisionLayers.WalkingEnemy,
                Mask = kind.Flies ? CollisionLayers.FlyingEnemy : CollisionLayers.WalkingEnemy | CollisionLayers.Player | CollisionLayers.Wall,
                Shape = Shape.Circle(kind.Size * kind.Girth),
            })
            .With(new MoveSpeed(values.Speed))
            .With(new HitPoints(values.Hp, values.Defense))
            .With<NeedEntityRandom>()
            .With<WaveId>()
            .With<FrameReceivedActualDamage>()
            .With(new ImpulseTaker { Value = kind.Weight })
            .With(new DamageAmount { BaseValue = values.Attack, Multiplier = 1 })
            .With(new DamageMarker { Type = DamageType.Melee })
            .With(new DamageSource { Id = kind.Name })
            .With(new SkipDamageWeapon { Delay = BitePeriod })
            .WithItems<DamagingCollision>()
            .With(Appearance.Of(frames, kind.Size) with { IsInNight = true, Raise = kind.Size * kind.Raise, Shadow = kind.Size * 0.6f, Lift = kind.Flies ? 0.5f : 0 })
            .With(new FrameAnimation { Count = kind.Steps > 0 ? kind.Steps : frames.Length, Period = kind.Step, BeginsAnywhere = true })
            .With<LookAtPlayerTag>()
            .With<BodyLanguage>()
            .With(new DeathBurst { Style = Unravel(kind, pictures), Resists = kind.Resists });
        // With changes the template in place, so its result can be dropped here and below.
        if (kind.Flies)
        {
            creep.With<IgnoreStageBoundariesTag>();
        }

        // The four numbers are handed on by position, so their order must match on both sides:
        // "pin-mouse" waits 2.2 seconds, prepares for 0.5 and rushes for 0.7 at speed 7.
        if (kind.Dash is { } dash)
        {
            creep.With(new RunAtPlayer(dash.Cooldown, dash.Prepare, dash.Duration, dash.Speed));
        }

        // Shots go out under the creep's own name and for the enemy's team; a kind without a
        // weapon skips this.
        kind.Weapon?.GiveTo(creep, kind.Name, TeamId.Enemy, pictures);
        if (kind.IsElite)
        {
            creep.With<EliteEnemyTag>();
            creep.With(new EntitySounds { Start = "elite_spawn" });
            // Each elite leaves a skill box and two beads, worth 3 and 1 experience. Their
            // templates are made right here and belong to this creep; they aren't the ones that
            // DropTemplates keeps.
            creep.WithItems(
                new SpawnDrop(DropBook.SkillBox.Create(pictures)),
                new SpawnDrop(DropBook.SimpleBead.Create(pictures)),
                new SpawnDrop(DropBook.TinyBead.Create(pictures)));
            Crown(creep, kind, pictures);
        }

        return creep;
    }

    /// <summary>
    /// Both parts are children whose measures follow the creep's size, so a new elite needs no
    /// numbers of its own. For "crowned-needles" with size 2.2 the crown is 1.1 wide and the glow
    /// 4.62.
    /// </summary>
    private static void Crown(Template creep, CreepKind kind, IPictures pictures)
    {
        creep.Child("crown")
            .With(LocalTransform.At(new Vector3(0, 0, -kind.Size)))
            .With(new Headwear(height: 0.5f))
            .With(Appearance.Of(pictures.Frames("Battle/crown"), kind.Size * 0.5f))
            .With<BodyLanguage>();
        // Lies flat, in the creep's thread colour, faded so that it doesn't drown the picture.
        creep.Child("glow")
            .With(LocalTransform.At(new Vector3(0, -kind.Size * 0.15f, 0)))
            .With(Appearance.Of(pictures.Frames("Effects/glow"), kind.Size * 2.1f) with { IsFlat = true, Tint = kind.ThreadColor.Fade(0.55f) });
    }

    /// <summary>
    /// Small creeps burst into 5 curls, those from size 1.6 on into 10. The curls grow with the
    /// creep up to a limit: at size 1.15 they measure about 0.41 to 0.69, at size 2 the limits of
    /// 0.5 and 0.8 hold instead of 0.72 and 1.2, so that big creeps and bosses don't shed giant
    /// threads.
    /// </summary>
    private static BurstStyle Unravel(CreepKind kind, IPictures pictures) => new()
    {
        Pictures = pictures.Frames("Effects/thread-curl"),
        Tints = [kind.ThreadColor, Color.Mix(kind.ThreadColor, Color.White, 0.5f)],
        Count = kind.Size < 1.6f ? 5 : 10,
        Distance = new(0, kind.Size * 0.3f),
        Speed = new(3, 8),
        Direction = new(-50, 50),
        Drag = 0.95f,
        Gravity = -2,
        Life = new(0.35f, 0.6f),
        Size = new(Math.Min(kind.Size * 0.36f, 0.5f), Math.Min(kind.Size * 0.6f, 0.8f)),
        Spin = new(-360, 360),
    };
}
