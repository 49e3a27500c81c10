/*
 * Draws one offered skill as a button, and the row of stars that tells a skill's level. The
 * constructor only lays out empty parts; Show fills in texts, picture, stars and flag and keeps
 * the grade's colour for Paint, so it has to run before the card means anything. ShowPartners then
 * adds the row of evolution partners. SkillStars stands on its own and also serves places that
 * aren't on offer: its Show picks the star to win, and its Glimmer component animates that star in
 * each update.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Engine.Ui.Text;
using Brightloom.Framework.Localization;
using Brightloom.Vantra.Style.Audio;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Battle.Show.Cards;

/// <summary>
/// A skill as it is offered. Its edge tells the kind and the flag what is new; the last of its stars, which glimmers, is
/// the one to win.
/// </summary>
public sealed class SkillCard : Button
{
    public const float CardHeight = 300;
    private const float PictureSize = 172;
    private const float PartnerSize = 66;

    private readonly Panel face;
    private readonly Cell cell = new() { Width = PictureSize, Height = PictureSize, BlocksInput = false, IsSingle = true };
    /// <summary>
    /// A fifth of the picture's side, 172 / 5 = 34.4, so that five stars in a row without gaps are
    /// as wide as the picture above them.
    /// </summary>
    private readonly SkillStars stars = new(PictureSize / 5);
    private readonly Label name = new("", TextRoles.Name) { Width = Length.Fill, Align = At.Left };
    private readonly Label description = new("", TextRoles.Body) { Width = Length.Fill, Height = Length.Fill, Align = At.TopLeft, Wraps = true };
    /// <summary>
    /// Hidden until ShowPartners finds at least one partner.
    /// </summary>
    private readonly Row partners = new(10) { Anchor = At.Left, Height = PartnerSize, Active = false };
    private readonly Flag flag = new();
    /// <summary>
    /// Set by Show from the skill's grade, and read by Paint, which draws the edge with it.
    /// </summary>
    private Color edge;

    public SkillCard(Action? clicked = null)
        : base(clicked)
    {
        Width = Length.Fill;
        Height = CardHeight;
        Add(new TapButton { OverrideSound = "skill_chosen" });
        Content =
        [
            face = new Panel
            {
                Width = Length.Fill,
                Height = Length.Fill,
                Margin = 8,
                Padding = new Edges(36, 28, 40, 38),
                Solid = false,
                Content =
                [
                    new Row(28)
                    {
                        Width = Length.Fill,
                        Height = Length.Fill,
                        Content =
                        [
                            new Column(4) { Content = [cell, stars] },
                            new Column(4) { Width = Length.Fill, Height = Length.Fill, Content = [name, description, partners] },
                        ],
                    },
                ],
            },
            flag,
        ];
    }

    /// <param name="amount">What is in a booster.</param>
    public void Show(Skill skill, int amount) => Show(skill, skill.Type.Name(), skill.Description(amount));

    /// <summary>Shows it in other words, such as those of another language.</summary>
    public void Show(Skill skill, string nameText, string descriptionText)
    {
        name.Text = nameText;
        description.Text = descriptionText;
        cell.Picture = skill.Type.Icon();
        cell.Grade = skill.Type.Grade();
        // Reads back the grade just given to the cell, so that the frame of the picture and the
        // edge of the card agree.
        edge = Palette.Grade(cell.Grade);
        stars.Show(skill, isOffered: true);
        // Only the first level is news: a skill offered at level 2 or above has no flag, nor has a
        // booster at any level.
        flag.Active = skill.Level == 1 && !skill.Type.IsBooster;
        flag.Show(skill.Type.IsEvolution);
        // The edge colour is a plain field that only Paint reads, so the card has to be told that
        // its look has changed.
        Invalidate(Change.Look);
    }

    /// <summary>Shows with what it evolves; what the hero has of it is bright.</summary>
    public void ShowPartners(IEnumerable<(SkillType Type, bool IsOwned)> all)
    {
        // Made into an array first, because the number of icons decides below whether the row is
        // seen at all.
        Element[] icons = [.. all.Select(partner => new Icon(partner.Type.Icon(), PartnerSize) { Opacity = partner.IsOwned ? 1 : 0.65f })];
        // Without partners the whole row stays hidden, or its evolution sign and caption would
        // stand there alone.
        partners.Active = icons.Length > 0;
        // These calls add to the row and clear nothing, so this is meant to be called once for a
        // card; the window makes new cards whenever it shows an offer.
        partners.Attach(new Icon("Ui/evolution", 52));
        partners.Attach(new Label(Localize.Key("skills.partners"), TextRoles.Note) { Margin = new Edges(0, 0, 8, 0) });
        Array.ForEach(icons, icon => partners.Attach(icon));
    }

    protected override void Paint(Painter painter)
    {
        var whole = new Rect(0, 0, Size.X, Size.Y);
        // Under the pointer the edge goes 35 percent of the way to white, and keeps the hue of its
        // grade.
        Color color = IsHovered ? Color.Mix(edge, Color.White, 0.35f) : edge;
        painter.Draw(painter.Pictures.Get("Ui/card-edge"), whole, color);
    }

    /// <summary>
    /// Only the face shrinks, to 0.97 of its size at a pressure of 1; the edge, which the card
    /// paints itself, and the flag keep theirs.
    /// </summary>
    protected override void OnPressure() => face.Scale = new Vector2(1 - (0.03f * Pressure));

    /// <summary>Says what kind of news this is.</summary>
    private sealed class Flag : EdgeMark
    {
        private readonly Label label;
        private Color color;

        public Flag()
        {
            Anchor = At.TopRight;
            Offset = new Vector2(10, -16);
            Height = 72;
            Padding = new Edges(46, 0, 26, 10);
            Content = [label = new Label("", TextRoles.SmallValue)];
        }

        public void Show(bool isEvolution)
        {
            label.Text = Localize.Key(isEvolution ? "skills.evolution" : "skills.new");
            color = Color.Hex(isEvolution ? "#B04BD8" : "#4FAE3A");
        }

        protected override void Paint(Painter painter) =>
            painter.Draw(painter.Pictures.Get("Ui/flag"), new Rect(0, 0, Size.X, Size.Y), color);
    }
}

/// <summary>Tells how far a skill is; nothing until it is shown one.</summary>
public sealed class SkillStars : Row
{
    private readonly Icon[] stars;
    /// <summary>
    /// The star that Glimmer animates, or null when nothing is on offer.
    /// </summary>
    private Icon? offered;

    public SkillStars(float size)
        : base(0)
    {
        Height = size;
        // All five are made once and hidden; Show only switches and recolours them.
        Content = stars = [.. Enumerable.Range(0, 5).Select(_ => new Icon("Ui/star", size) { Active = false })];
        Add(new Glimmer(this));
    }

    /// <param name="skill">Null for none.</param>
    /// <param name="isOffered">The last star isn't won yet, and glimmers.</param>
    public void Show(Skill? skill, bool isOffered = false)
    {
        (SkillType? type, int level) = (skill?.Type, skill?.Level ?? 0);
        for (int i = 0; i < stars.Length; i++)
        {
            // Hides every star for no skill and for boosters, and those beyond the highest level
            // of the type otherwise.
            stars[i].Active = type is { IsBooster: false } && i < type.MaxLevel;
            stars[i].Picture = type?.IsEvolution == true ? "Ui/evolution" : "Ui/star";
            // At level 3 the stars 0, 1 and 2 are white, and the others that are shown have the
            // disabled colour.
            stars[i].Tint = i < level ? Color.White : Palette.Disabled;
            // Glimmer leaves a star at whatever opacity it had last, so one that is no longer
            // offered would stay dim without this.
            stars[i].Opacity = 1;
        }

        // An offered skill at level 3 makes stars[2] glimmer. The level must be from 1 to 5 here,
        // as any other points outside the array.
        offered = isOffered ? stars[level - 1] : null;
    }

    private sealed class Glimmer(SkillStars row) : Component, IUpdated
    {
        /// <summary>
        /// Swings between 0.3 and 1, about once in 0.9 seconds. It runs on unscaled time, as the
        /// window that offers cards pauses the game.
        /// </summary>
        public void Update(FrameClock clock) => row.offered?.Opacity = 0.65f + (0.35f * MathF.Sin((float)clock.UnscaledNow * 7));
    }
}
