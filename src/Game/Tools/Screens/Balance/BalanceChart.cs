using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Show.Cards;

namespace Brightloom.Vantra.Tools.Screens.Balance;

/// <summary>
/// The damage a second of one skill, level by level and then its evolutions. Each step upwards is worth the same factor, so
/// that one picture holds the first level against a few and the last against a crowd.
/// </summary>
internal sealed class BalanceChart : Element
{
    private const float Least = 5, Most = 10_000;
    private const float Icon = 84, Gap = 10;

    private readonly BalanceTable table;
    private readonly SkillType type;
    private readonly Color[] colors;
    private readonly Skill[] skills;

    public BalanceChart(BalanceTable table, SkillType type, Color[] colors)
    {
        this.table = table;
        this.type = type;
        this.colors = colors;
        skills = [.. table.Skills.Where(skill => skill.Type == type || skill.Type.Recipe.Contains(type))];
        Width = Length.Fill;
        Height = Length.Fill;
    }

    public float Progress { get; set => Set(ref field, value, Change.Look); }

    protected override void Paint(Painter painter)
    {
        painter.Draw(painter.Pictures.Get("Ui/block"), new Rect(0, 0, Size.X, Size.Y), Palette.Raised.Fade(0.6f));
        painter.Draw(painter.Pictures.Get(type.Icon()), new Rect(14, (Size.Y - Icon) / 2, Icon, Icon), Color.White);
        Picture solid = painter.Pictures.Get("Ui/solid");
        float left = Icon + 28, step = (Size.X - left - 12) / skills.Length, bar = (step - Gap) / colors.Length;
        for (int i = 0; i < skills.Length; i++)
        {
            float[] damages = table.DamageOf(skills[i]);
            for (int crowd = 0; crowd < damages.Length; crowd++)
            {
                float height = (Size.Y - 20) * Math.Clamp(MathF.Log(Math.Max(damages[crowd], Least) / Least) / MathF.Log(Most / Least), 0, 1);
                painter.Draw(solid, new Rect(left + (i * step) + (crowd * bar), Size.Y - 10 - height, bar - 1, height), colors[crowd]);
            }
        }
    }
}
