/*
 * Describes what can lie in the arena and makes templates of it. DropBook holds one fixed design
 * for each drop, DropDesign.Create turns a design into a template, and DropTemplates keeps that
 * template for the next call, after translating the bead and box types of the game into designs.
 * The firework's blast is the exception: it is made together with DropTemplates. BoxTemplates
 * stands apart and holds the one template of the breakable box, found by its id.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Physics;
using Brightloom.Vantra.Battle.Content.Skills;
using Brightloom.Vantra.Battle.Show.Looks;

namespace Brightloom.Vantra.Battle.Content;

/// <summary>What a drop does and how it looks.</summary>
/// <param name="Size">Width of the picture in world units.</param>
public sealed record DropDesign(IDrop Kind, string Picture, float Size)
{
    /// <summary>Beads lie about in hundreds: they are quieter than whoever walks over them.</summary>
    private static readonly Color Resting = Color.White.Fade(0.65f);

    /// <summary>Bobs and has a shadow, so that it's seen among all the beads.</summary>
    public bool IsPrecious { get; init; } = true;

    /// <summary>Seconds until it comes to the hero by itself; 0 for never.</summary>
    public float AutoCollect { get; init; }

    /// <summary>Stands in a column of light.</summary>
    public bool IsTreasure { get; init; }

    /// <summary>
    /// Builds a new template at each call. DropTemplates.Get keeps the result, while Creeps.Create
    /// calls this directly for what elites leave behind.
    /// </summary>
    internal Template Create(IPictures pictures)
    {
        // IsPrecious decides the whole look: a bead lies flat, faded and without a shadow, whereas
        // tea with size 1 stands upright in full colour over a shadow of 0.6. The template's name
        // is whatever the kind's ToString gives.
        Template drop = new Template(Kind.ToString()!)
            .With(new Drop { Kind = Kind })
            .With(LocalTransform.At(default))
            .With(Appearance.Of(pictures.Frames(Picture), Size) with
            {
                IsFlat = !IsPrecious,
                IsInNight = !IsPrecious,
                Tint = IsPrecious ? Color.White : Resting,
                Shadow = IsPrecious ? Size * 0.6f : 0,
            });
        if (IsPrecious)
        {
            drop.With<Bob>();
        }

        // Without this part the drop waits until it is picked up, so 0 must not get through as a
        // time of zero seconds.
        if (AutoCollect > 0)
        {
            drop.With(new AutoCollect { TimeTillCollect = AutoCollect });
        }

        if (IsTreasure)
        {
            // A child, so that the light has a place and picture of its own. For a box of size 1.5
            // it stands 1.5 from the box's middle and is 1.95 wide.
            drop.Child("light")
                .With(LocalTransform.At(new Vector3(0, Size, 0.1f)))
                .With(Appearance.Of(pictures.Frames("Effects/column"), Size * 1.3f) with { Tint = Color.Hex("#FFC93C").Fade(0.35f) });
        }

        return drop;
    }
}

/// <summary>All that can lie in the arena.</summary>
public static class DropBook
{
    /// <summary>
    /// The four beads differ in experience, 1, 3, 8 and 25, and in picture and size.
    /// DropTemplates.Get pairs them with ExpDropType, so another bead needs a case there as well.
    /// </summary>
    public static DropDesign TinyBead { get; } = new(new ExperienceDroppable(1), "Drops/bead-1", 0.72f) { IsPrecious = false };

    public static DropDesign SimpleBead { get; } = new(new ExperienceDroppable(3), "Drops/bead-2", 0.78f) { IsPrecious = false };

    public static DropDesign BigBead { get; } = new(new ExperienceDroppable(8), "Drops/bead-3", 1) { IsPrecious = false };

    public static DropDesign GoldBead { get; } = new(new ExperienceDroppable(25), "Drops/bead-4", 1.2f) { IsPrecious = false };

    /// <summary>
    /// The amount is read from the skill while DropBook is being initialised. A skill without gold
    /// would throw at that moment and make all of DropBook unusable, not just this drop.
    /// </summary>
    public static DropDesign Coin { get; } = Gold(SkillTypes.GoldCoin, "Drops/gold", 0.7f);

    public static DropDesign ThreeCoins { get; } = Gold(SkillTypes.GoldThree, "Skills/GoldThree", 1);

    public static DropDesign GoldBag { get; } = Gold(SkillTypes.GoldBag, "Skills/GoldBag", 1.1f);

    public static DropDesign GoldChest { get; } = Gold(SkillTypes.GoldSafe, "Skills/GoldSafe", 1.3f);

    public static DropDesign Tea { get; } = new(new HealDroppable(HealBoosterValue.Usual), "Drops/tea", 1);

    public static DropDesign Magnet { get; } = new(new MagnetDroppable(), "Drops/magnet", 1);

    public static DropDesign Firework { get; } = new(new BombDroppable(), "Drops/firework", 1.05f);

    /// <summary>
    /// Comes to the hero after one second, as does the equipment below.
    /// </summary>
    public static DropDesign Draft { get; } = new(new DraftDroppable(1), "Drops/draft", 1) { AutoCollect = 1 };

    public static DropDesign Equipment { get; } = new(new RandomEquipDroppable(1), "Drops/parcel", 1.1f) { AutoCollect = 1 };

    public static DropDesign SkillBox { get; } = new(new SkillBoxDroppable(), "Drops/skill-box", 1.5f) { IsTreasure = true };

    public static DropDesign GoldBox { get; } = new(new GoldBoxDroppable(), "Drops/gold-box", 1.5f) { IsTreasure = true };

    /// <summary>What the hero lights when he picks up a firework.</summary>
    internal static ShotDesign Explosion { get; } = ShotBursts.Blast(size: 13, damage: 10, knock: 6);

    /// <summary>As much as the skill of the same name gives.</summary>
    private static DropDesign Gold(SkillType skill, string picture, float size) => new(new GoldDroppable(skill.Gold!.Value), picture, size);
}

/// <summary>The templates of all drops, made when first needed.</summary>
public sealed class DropTemplates(IPictures pictures) : IDropTemplates
{
    /// <summary>The <see cref="DamageSource"/> of fireworks.</summary>
    public const string BombSource = "DropBomb";

    /// <summary>
    /// Designs are records, which would otherwise be compared by all their values. Comparing
    /// references is enough because DropBook hands out the same instance each time; a copy made by
    /// "with" counts as another design and gets its own template.
    /// </summary>
    private readonly Dictionary<DropDesign, Template> templates = new(ReferenceEqualityComparer.Instance);

    public Template Draft => Get(DropBook.Draft);

    public Template RandomEquip => Get(DropBook.Equipment);

    public Template SkillBox => Get(DropBook.SkillBox);

    public Template GoldBox => Get(DropBook.GoldBox);

    /// <summary>
    /// Made at once with this object, not on demand. Only the shot is taken from what Create
    /// returns, and it gets the player's team here so that the blast counts as the hero's.
    /// </summary>
    public Template Explosion { get; } = DropBook.Explosion.Create(BombSource, sound: null, TeamId.Player, isMain: false, pictures).Shot
        .With(new TeamMarker { TeamId = TeamId.Player });

    /// <summary>
    /// A value without a case throws instead of dropping nothing, so a new type of bead shows up at
    /// its first use.
    /// </summary>
    public Template Get(ExpDropType bead) => Get(bead switch
    {
        ExpDropType.Tiny => DropBook.TinyBead,
        ExpDropType.Simple => DropBook.SimpleBead,
        ExpDropType.Big => DropBook.BigBead,
        ExpDropType.Gold => DropBook.GoldBead,
        _ => throw new ArgumentOutOfRangeException(nameof(bead), bead, "There is no such bead."),
    });

    /// <summary>
    /// Covers just what boxes can hold. Drafts, equipment, skill boxes and gold boxes have no case
    /// here and are reached through the properties above.
    /// </summary>
    public Template Get(BoxDropType content) => Get(content switch
    {
        BoxDropType.Magnet => DropBook.Magnet,
        BoxDropType.Heal => DropBook.Tea,
        BoxDropType.Bomb => DropBook.Firework,
        BoxDropType.GoldCoin => DropBook.Coin,
        BoxDropType.GoldThreeCoins => DropBook.ThreeCoins,
        BoxDropType.GoldBag => DropBook.GoldBag,
        BoxDropType.GoldChest => DropBook.GoldChest,
        _ => throw new ArgumentOutOfRangeException(nameof(content), content, "No box has it."),
    });

    /// <summary>
    /// The other ways to a drop's template end here, so a design is built once and the same
    /// template is returned from then on. Whoever changes it changes it for all later callers.
    /// </summary>
    public Template Get(DropDesign design)
    {
        if (!templates.TryGetValue(design, out Template? template))
        {
            templates.Add(design, template = design.Create(pictures));
        }

        return template;
    }
}

/// <summary>The boxes that stand in the arena.</summary>
public sealed class BoxTemplates(IPictures pictures) : ISpawnables
{
    /// <summary>In the tables.</summary>
    public const string Name = "box";

    private const float Size = 1.3f;

    /// <summary>
    /// Made once and shared by all calls of Find. The box has an enemy's tag, team and wave like a
    /// creep, but no speed and no damage, and a single hit point. Its body is smaller than its
    /// picture: a radius of 1.3 * 0.35 = 0.455 for a width of 1.3.
    /// </summary>
    public Template Box { get; } = new Template(Name)
        .With<EnemyTag>()
        .With<BoxTag>()
        .With<DoNotCountInStatisticsTag>()
        .With(new TeamMarker { TeamId = TeamId.Enemy })
        .With<WaveId>()
        .With(LocalTransform.At(default))
        .With(new Collider { Kind = ColliderKind.Body, Category = CollisionLayers.Box, Shape = Shape.Circle(Size * 0.35f) })
        .With(new HitPoints(1))
        .With(Appearance.Of(pictures.Frames("Drops/box"), Size) with { Shadow = Size * 0.7f })
        .With<BodyLanguage>()
        .With(new DeathBurst { Style = Shavings(pictures) });

    public Template? Find(string id) => id == Name ? Box : null;

    /// <summary>
    /// The same curls as those of creeps, but in fixed colours and measures, as there is just one
    /// size of box.
    /// </summary>
    private static BurstStyle Shavings(IPictures pictures) => new()
    {
        Pictures = pictures.Frames("Effects/thread-curl"),
        Tints = [Color.Hex("#C98A4B"), Color.Hex("#E0AC6E"), Color.Hex("#F2545B")],
        Count = 9,
        Distance = new(0, 0.3f),
        Speed = new(1.5f, 4),
        Drag = 0.95f,
        Gravity = -2,
        Life = new(0.35f, 0.6f),
        Size = new(0.3f, 0.5f),
        Spin = new(-360, 360),
    };
}
