namespace Brightloom.Vantra.Meta.Equipment.GradeSkills;

/// <summary>A line for each grade that adds something to an item; those that it has yet to reach are locked.</summary>
public sealed class GradeSkillsDescriptionPanel : Column
{
    public GradeSkillsDescriptionPanel(IEquipmentItem item)
        : base(14)
    {
        Width = Length.Fill;
        GradeSkillsDescriptor descriptor = GradeSkillBook.GetDescriptorFor(item);
        Content = [.. descriptor.Grades.Select(entry => Line(entry.Grade, item.Grade < entry.Grade, descriptor.GetDescriptionFor(entry.Grade)))];
    }

    private static Row Line(EquipmentGrade grade, bool isLocked, string text) => new(20)
    {
        Width = Length.Fill,
        Content =
        [
            new Element
            {
                Content = [new Image("Ui/pill", 44) { Tint = grade.Color() }, new Icon("Ui/lock", 44) { Active = isLocked }],
            },
            new Label(text, TextRoles.Body) { Width = Length.Fill, Align = At.Left, Wraps = true, Opacity = isLocked ? 0.6f : 1 },
        ],
    };
}
