/*
 * Builds one row for each grade entry that the GradeSkillBook has for the item, lowest grade
 * first. The constructor does all the work from the item's grade, and nothing here updates the
 * rows later. An item whose model isn't in the book gets a panel without rows.
 */
namespace Brightloom.Vantra.Meta.Equipment.GradeSkills;

/// <summary>What the grades of an item add to it, also those that it hasn't reached or has left behind.</summary>
public sealed class GradeSkillsDescriptionPanel : Column
{
    /// <summary>Of what a higher grade does better.</summary>
    private const float ReplacedOpacity = 0.4f;

    public GradeSkillsDescriptionPanel(IEquipmentItem item)
        : base(8)
    {
        Width = Length.Fill;
        GradeSkillsDescriptor skills = GradeSkillBook.GetDescriptorFor(item);
        foreach (GradeSkillDescriptor skill in skills.Grades)
        {
            // An equal grade counts as reached: for an epic item the epic row is open and the
            // legendary one locked.
            bool isLocked = item.Grade < skill.Grade;
            // A reached row can still be faded: at epic the better entry gives way, unless the
            // model has a skill of its own and keeps both.
            Attach(new Row(18)
            {
                Width = Length.Fill,
                Opacity = skill.IsReplacedIn(item.Grade) ? ReplacedOpacity : 1,
                Content =
                [
                    isLocked ? new Icon("Ui/lock", 40) { Tint = skill.Grade.Color() } : new Image("Ui/pill") { Width = 30, Height = 30, Margin = 5, Tint = skill.Grade.Color() },
                    new Label(skills.GetDescriptionFor(skill.Grade), TextRoles.Body with { Color = isLocked ? Palette.SoftText : Palette.Text })
                    {
                        Width = Length.Fill,
                        Wraps = true,
                        Align = At.Left,
                    },
                    isLocked ? new Label(skill.Grade.Name(), TextRoles.Note) { Color = skill.Grade.Color() } : null,
                ],
            });
        }
    }
}
