using System.Globalization;
using Brightloom.Vantra.Battle.Rules.Skills;

namespace Brightloom.Vantra.Tools.Screens.Balance;

/// <summary>What every skill that hurts is worth at every level, filled fight by fight, and the rules that must hold.</summary>
public sealed class BalanceTable
{
    /// <summary>A level that helps against others may do this part of the damage before: no two fights are alike.</summary>
    private const float LeastOfBefore = 0.95f;

    private const float MostTimesAnother = 3, LeastTimesParts = 2;

    private readonly Dictionary<Skill, float[]> damages;
    private int fights;

    public BalanceTable() => damages = Skills.ToDictionary(skill => skill, _ => new float[StandardCrowd.All.Count]);

    /// <summary>The evolutions last.</summary>
    public IReadOnlyList<Skill> Skills { get; } =
    [
        .. SkillTypes.All.Where(type => type.IsActive).OrderBy(type => type.IsEvolution)
            .SelectMany(type => Enumerable.Range(1, type.MaxLevel).Select(level => new Skill(type, level))),
    ];

    public float Progress => fights / (float)AllFights;

    private int AllFights => Skills.Count * StandardCrowd.All.Count;

    /// <summary>Fights once more; false when everything is known.</summary>
    public bool MeasureNext()
    {
        if (fights == AllFights)
        {
            return false;
        }

        Measure(fights++);
        return true;
    }

    /// <summary>All fights that are left, side by side.</summary>
    public void MeasureAll()
    {
        Parallel.For(fights, AllFights, Measure);
        fights = AllFights;
    }

    /// <summary>Damage a second against each of the standard crowds; 0 while it isn't known.</summary>
    public float[] DamageOf(Skill skill) => damages.GetValueOrDefault(skill) ?? new float[StandardCrowd.All.Count];

    /// <summary>One figure for all crowds: being twice as good against one makes up for being half as good against another.</summary>
    public float WorthOf(Skill skill) => MathF.Cbrt(DamageOf(skill).Aggregate(1f, (product, damage) => product * damage));

    /// <summary>Where the rules don't hold, in words.</summary>
    public IEnumerable<string> FindProblems()
    {
        foreach (Skill skill in Skills)
        {
            float[] before = DamageOf(skill with { Level = skill.Level - 1 });
            for (int i = 0; i < before.Length; i++)
            {
                if (DamageOf(skill)[i] < LeastOfBefore * before[i])
                {
                    yield return $"{skill} is weaker than the level before against the {StandardCrowd.All[i].Name} crowd";
                }
            }

            float parts = skill.Type.Recipe.Where(part => part.IsActive).Sum(part => WorthOf(new Skill(part, part.MaxLevel)));
            if (WorthOf(skill) < LeastTimesParts * parts)
            {
                yield return string.Create(CultureInfo.InvariantCulture, $"{skill} is worth only {WorthOf(skill) / parts:0.0} times its parts");
            }
        }

        foreach (IGrouping<(int Level, bool IsEvolution), Skill> peers in Skills.GroupBy(skill => (skill.Level, skill.Type.IsEvolution)))
        {
            Skill best = peers.MaxBy(WorthOf), worst = peers.MinBy(WorthOf);
            if (WorthOf(best) > MostTimesAnother * WorthOf(worst))
            {
                yield return string.Create(
                    CultureInfo.InvariantCulture, $"{best} is worth {WorthOf(best) / WorthOf(worst):0.0} times {worst}");
            }
        }
    }

    private void Measure(int fight)
    {
        (int skill, int crowd) = Math.DivRem(fight, StandardCrowd.All.Count);
        damages[Skills[skill]][crowd] = BalanceFight.Measure(Skills[skill], StandardCrowd.All[crowd]);
    }
}

/// <summary>Against whom skills are compared.</summary>
/// <param name="Creep">The kind, by its name.</param>
/// <param name="Count">As many are on their way to the hero at any time.</param>
public sealed record StandardCrowd(string Name, string Creep, int Count)
{
    public static IReadOnlyList<StandardCrowd> All { get; } =
    [
        new("thin", "round", 15),
        new("dense", "round", 120),
        new("elite", "crowned-needles", 4),
    ];
}
