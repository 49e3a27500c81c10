using Brightloom.Vantra.Look;

namespace Brightloom.Vantra.Battle.Show.Cards;

/// <summary>A place for a skill that the hero has learned: its picture, and how far it is.</summary>
public sealed class SkillSlot : Engine.Ui.Layout.Column
{
    private const float Side = 128;

    /// <param name="skill">Null for a free place.</param>
    public SkillSlot(Skill? skill)
        : base(4)
    {
        var cell = new Cell { Width = Side, Height = Side, BlocksInput = false };
        var stars = new SkillStars(Side / 5);
        Content = [cell, stars];
        if (skill is { } learned)
        {
            cell.Picture = learned.Type.Icon();
            cell.Grade = learned.Type.Grade();
            stars.Show(learned);
        }
    }
}
