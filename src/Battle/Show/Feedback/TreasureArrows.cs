/*
 * Points the player to skill boxes out of view. Each paint walks over the drops, skips other
 * kinds, and turns a box's place in the world into page units. If that lies outside the visible
 * part, an arrow and the box's own picture are drawn at the nearest point within the borders.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Vantra.Battle.Show.Looks;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>Arrows along the edge of the screen lead to the skill boxes that lie beyond it.</summary>
public sealed class TreasureArrows(GameLoop loop, World world, Camera camera) : Component, IPainted
{
    private const float Size = 150;
    private const float BoxSize = 62;

    /// <summary>How far from the edges an arrow stays, in units of the page; above, it leaves room for what is written there.</summary>
    private const float Border = 95;
    private const float TopBorder = 350;

    private readonly Picture arrow = loop.Platform.Pictures.Get("Battle/pointer");
    private readonly Query drops = world.With<Drop, Appearance, WorldTransform>();
    private readonly Components<Drop> kinds = world.Of<Drop>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();

    public int Layer => 1;

    public void Paint(DrawList list)
    {
        float density = loop.Screen.Density;
        Vector2 page = loop.Screen.Units;
        foreach (EntityRow drop in drops)
        {
            if (kinds[drop].Kind is not SkillBoxDroppable)
            {
                continue;
            }

            Vector2 box = camera.ToScreen(places[drop].Point) / density;
            Vector2 place = Vector2.Clamp(box, new Vector2(Border, TopBorder), page - new Vector2(Border));
            // The upper 175 units count as out of view, so a box at y = 100 gets an arrow although
            // it is on the screen. One between this area and the borders gets none.
            if (!new Rect(0, TopBorder / 2, page.X, page.Y - (TopBorder / 2)).Contains(box))
            {
                // Swells between 0.92 and 1.08, so the arrow measures 138 to 162 units, about once
                // a second.
                float swell = 1 + (0.08f * MathF.Sin((float)loop.Clock.Now * 6));
                Add(arrow, Size * swell, (box - place).Angle());
                Add(looks[drop].Frames[0], BoxSize, 0);
            }

            // The order matters: turn around the picture's own middle, move it in page units, then
            // scale all to pixels.
            void Add(Picture picture, float size, float angle) => list.Add(
                picture,
                new Rect(-size / 2, -size / 2, size, size),
                Matrix3x2.CreateRotation(angle) * Matrix3x2.CreateTranslation(place) * Matrix3x2.CreateScale(density),
                Color.White);
        }
    }
}
