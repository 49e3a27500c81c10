using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Battle.Show.Cards;

/// <summary>What the hero has learned in this run: a row of active skills above one of passive skills, with room for more.</summary>
public sealed class LearnedSkills : Column
{
    private const int Places = 6;

    private readonly PlayerSkills skills;
    private readonly List<SkillSlot> slots = [];

    public LearnedSkills(PlayerSkills skills)
        : base(14)
    {
        this.skills = skills;
        Attach(BuildRow([.. skills.Owned.Where(skill => skill.Type.IsActive)]));
        Attach(BuildRow([.. skills.Owned.Where(skill => skill.Type.IsPassive)]));
    }

    /// <summary>Marks those that evolve with something that is offered.</summary>
    public void MarkPartners(Predicate<SkillType> isPartner) =>
        slots.ForEach(slot => slot.IsMarked = slot.Skill is { } skill && isPartner(skill.Type));

    /// <summary>Shows a skill that the hero is about to take: in the place of what it replaces, or in a free one.</summary>
    public void Take(Skill skill)
    {
        List<SkillSlot> replaced = slots.FindAll(slot => slot.Skill is { } old && skill.Type.GetSkillsToRemove(skills.Owned).Contains(old));
        SkillSlot? place = replaced.FirstOrDefault()
            ?? slots.Where((_, index) => skill.Type.IsPassive == index >= Places).FirstOrDefault(slot => slot.Skill is null);
        replaced.ForEach(slot => slot.Skill = null);
        if (place is not null && !skill.Type.IsBooster)
        {
            place.Skill = skill;
            place.Swell(1.3f);
        }
    }

    private Row BuildRow(IReadOnlyList<Skill> learned)
    {
        SkillSlot[] row = [.. Enumerable.Range(0, Places).Select(place => new SkillSlot { Skill = place < learned.Count ? learned[place] : null })];
        slots.AddRange(row);
        return new Row(12) { Content = row };
    }

    /// <summary>A place for a skill: its picture, and how far it is.</summary>
    private sealed class SkillSlot : Column
    {
        private const float Side = 128;

        private readonly Cell cell = new() { Width = Side, Height = Side, BlocksInput = false };
        private readonly SkillStars stars = new(Side / 5);
        private readonly Icon mark = new("Ui/evolution", 56) { Anchor = At.TopRight, Offset = new Vector2(14, -14), Active = false };

        public SkillSlot()
            : base(4) => Content = [new Element { Content = [cell, mark] }, stars];

        public Skill? Skill
        {
            get;
            set
            {
                field = value;
                cell.Picture = value?.Type.Icon();
                cell.Grade = value?.Type.Grade() ?? 0;
                stars.Show(value);
            }
        }

        public bool IsMarked
        {
            set => mark.Active = value;
        }
    }
}
