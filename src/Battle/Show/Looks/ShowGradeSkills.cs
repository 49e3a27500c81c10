/*
 * Shows the state of the hero's grade skills in two ways that both read GradeSkillState and don't
 * call each other. ShowGradeSkillsSystem gathers all skills into three flags per update and from
 * them sets the halo and plays at most one burst and one sound. GradeSkillSigns paints a centred
 * row of icons over the hero: it first counts the visible signs to know the width of the row, then
 * draws them from left to right. OpacityOf decides in both passes which signs are there.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Scenes;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Show.Sounds;
using static Brightloom.Vantra.Battle.Rules.GradeSkills.GradeSkillState;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Lets what the hero wears be seen and heard when it begins to help him and when it stops; meanwhile he shines.</summary>
public sealed class ShowGradeSkillsSystem(World world, BattleSounds sounds, Particles particles, IPictures pictures)
    : EntitySystem(world, world.With<GradeSkillState>(), needed: world.With<PlayerTag, Appearance>())
{
    private static readonly Color Shine = Color.Hex("#FFD76A").Fade(0.55f);

    private readonly BurstStyle sparks = Lights.Sparks(pictures) with { Count = 12, Speed = new(2.5f, 5.5f), Life = new(0.35f, 0.6f), Size = new(0.25f, 0.5f) };
    private readonly BurstStyle threads = Heroes.Shreds(pictures);
    private readonly Components<GradeSkillState> skills = world.Of<GradeSkillState>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();

    protected override void OnUpdate()
    {
        bool hasBegun = false, hasEnded = false, isHelped = false;
        foreach (EntityRow row in Entities)
        {
            ref readonly GradeSkillState skill = ref skills[row];
            // The "or" belongs to the pattern, so Worked must be 0 for both states. A skill that
            // is already in ProcessEnd with nothing worked still counts as begun.
            hasBegun |= skill.Value is State.Processing or State.ProcessEnd && skill.Worked == 0;
            // Worked above 0 keeps one skill from counting as begun and ended at once.
            hasEnded |= skill.Value == State.ProcessEnd && skill.Worked > 0;
            // Skills without end conditions don't make him shine, or the halo would stay for as
            // long as they are processing.
            isHelped |= skill.Value == State.Processing && skill.Skill.EndConditions.Length > 0;
        }

        // A full set begins all at once: that is one great moment, not six.
        Vector2 hero = players.Single().Position;
        // Written in each update, so the halo goes out by itself once no skill asks for it.
        looks[players.Only()].Halo = isHelped ? Shine : default;
        // Beginning goes before ending: when one skill starts in the frame in which another stops,
        // only the start is seen and heard.
        if (hasBegun)
        {
            particles.Burst(sparks, hero);
            sounds.Play("grade_skill_start", hero);
        }
        else if (hasEnded)
        {
            particles.Burst(threads, hero);
            sounds.Play("grade_skill_end", hero);
        }
    }
}

/// <summary>Over the hero's head, a sign for everything he wears that helps him at the moment.</summary>
public sealed class GradeSkillSigns(World world, Camera camera, IPictures pictures) : Component, IPainted
{
    private const float Size = 0.76f;
    private const float OverHead = 1.5f;

    /// <summary>Seconds for which a sign is shown at least, and for which it leaves.</summary>
    private const float Least = 1.4f;
    private const float Leaving = 0.3f;

    private static readonly Color Edge = Color.Hex("#FFC93C");
    private static readonly Color Ground = Color.Hex("#1B1430");
    private static readonly Curve Pop = Curve.Of(time => Easing.At(Ease.OutBack, time));

    private readonly Picture disc = pictures.Get("Ui/pill");
    private readonly Query entities = world.With<GradeSkillState>();
    private readonly Query heroes = world.With<PlayerTag, WorldTransform>();
    private readonly Components<GradeSkillState> skills = world.Of<GradeSkillState>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();

    public int Layer => 1;

    public void Paint(DrawList list)
    {
        foreach (EntityRow hero in heroes)
        {
            int count = 0;
            foreach (EntityRow row in entities)
            {
                // The same test as in the drawing loop below. If the two differed, the row would
                // be off centre.
                count += OpacityOf(skills[row]) > 0 ? 1 : 0;
            }

            // At the edge of the arena they all stay in the picture.
            float halfRow = count * Size / 2, air = Math.Max(0, (camera.Seen.X / 2) - halfRow);
            Vector2 middle = places[hero].Point + new Vector2(0, OverHead);
            // Air is how far the middle may stray from the camera: with three signs and a view 20
            // wide, 10 - 1.14 = 8.86. It is never below 0, since Math.Clamp throws when its bounds
            // are crossed; a row wider than the view is simply centred.
            middle.X = Math.Clamp(middle.X, camera.Position.X - air, camera.Position.X + air);
            // The middle of the first sign, half a sign in from the left end. Three signs stand at
            // -0.76, 0 and 0.76 from the middle.
            Vector2 place = middle + new Vector2((Size / 2) - halfRow, 0);
            foreach (EntityRow row in entities)
            {
                ref readonly GradeSkillState skill = ref skills[row];
                float opacity = OpacityOf(skill);
                if (opacity > 0)
                {
                    // It pops up during the first quarter of a second of its age and then keeps
                    // its full size.
                    Paint(list, pictures.Get(skill.Skill.Icon), place, Pop.At(Math.Min(1, AgeOf(skill) / 0.25f)), opacity);
                    // Moves on only after a sign that was drawn, so invisible ones leave no gap.
                    place.X += Size;
                }
            }
        }
    }

    private static float AgeOf(in GradeSkillState skill) => skill.Worked + skill.Rested;

    /// <summary>What never ends is only shown when it begins.</summary>
    private static float OpacityOf(in GradeSkillState skill)
    {
        // Needed because an age of 0 would otherwise give full opacity: 1 + 1.4 / 0.3 is clamped
        // to 1.
        if (skill.Iterations == 0)
        {
            return 0;
        }

        // Fading starts when the work is over, but not before 1.4 seconds of age. After 5 seconds
        // of work and 0.15 of rest, the age is 5.15, the end 5 and the opacity 0.5. Without end
        // conditions the sign is gone at an age of 1.7, even if the skill works on.
        float end = Math.Max(skill.Skill.EndConditions.Length > 0 ? skill.Worked : 0, Least);
        return Math.Clamp(1 - ((AgeOf(skill) - end) / Leaving), 0, 1);
    }

    /// <summary>On a disc, so that the crowd behind it doesn't spoil it.</summary>
    private void Paint(DrawList list, Picture icon, Vector2 middle, float scale, float opacity)
    {
        // From back to front: the smaller dark disc leaves a rim of the golden one, and the icon
        // lies on top.
        Paint(disc, Size, Edge);
        Paint(disc, Size * 0.88f, Ground);
        Paint(icon, Size * 0.78f, Color.White);

        void Paint(Picture picture, float size, Color color)
        {
            float pixels = size * scale * camera.PixelsPerUnit;
            // The corner is reckoned from the middle, so a sign that pops grows evenly to all
            // sides.
            Vector2 corner = camera.ToScreen(middle) - new Vector2(pixels / 2);
            list.Add(picture, new Rect(corner.X, corner.Y, pixels, pixels), Matrix3x2.Identity, color.Fade(opacity));
        }
    }
}
