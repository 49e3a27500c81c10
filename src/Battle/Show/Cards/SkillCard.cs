using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Text;
using Brightloom.Vantra.Look;

namespace Brightloom.Vantra.Battle.Show.Cards;

/// <summary>A skill as it is offered: its picture, how far it is, its name and what it does.</summary>
public sealed class SkillCard : ListRow
{
    public const float CardHeight = 236;

    private readonly Cell cell;
    private readonly Label name;
    private readonly Label description;
    private readonly SkillStars stars = new(34);

    public SkillCard(Action? clicked = null)
        : base(clicked: clicked)
    {
        Height = CardHeight;
        Padding = new Edges(24, 18, 24, 20);
        Content =
        [
            new Row(24)
            {
                Width = Length.Fill,
                Height = Length.Fill,
                Content =
                [
                    new Column(6) { Content = [cell = new Cell { Width = 150, Height = 150, BlocksInput = false }, stars] },
                    new Column(4)
                    {
                        Width = Length.Fill,
                        Height = Length.Fill,
                        Content =
                        [
                            name = new Label("", TextRoles.Name) { Width = Length.Fill, Align = At.Left },
                            description = new Label("", TextRoles.Body)
                            {
                                Width = Length.Fill, Height = Length.Fill, Align = At.TopLeft, Wraps = true,
                            },
                        ],
                    },
                ],
            },
        ];
    }

    public void Show(Skill skill) => Show(skill, skill.Type.Name(), skill.Description());

    /// <summary>Shows it in other words, such as those of another language.</summary>
    public void Show(Skill skill, string nameText, string descriptionText)
    {
        name.Text = nameText;
        description.Text = descriptionText;
        cell.Picture = skill.Type.Icon();
        cell.Grade = skill.Type.Grade();
        stars.Show(skill);
    }
}

/// <summary>Tells how far a skill is; nothing until it is shown one.</summary>
public sealed class SkillStars : Row
{
    private readonly Icon[] stars;

    public SkillStars(float size)
        : base(0)
    {
        Height = size;
        Content = stars = [.. Enumerable.Range(0, 5).Select(_ => new Icon("Ui/star", size) { Active = false })];
    }

    public void Show(Skill skill)
    {
        for (int i = 0; i < stars.Length; i++)
        {
            stars[i].Active = i < skill.Type.MaxLevel && !skill.Type.IsBooster;
            stars[i].Tint = i < skill.Level ? Engine.Drawing.Color.White : Palette.Disabled;
        }
    }
}
