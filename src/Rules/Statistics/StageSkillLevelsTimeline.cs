using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Rules.Statistics;

/// <summary>When the hero has learned what in this run, and how far he had come by then.</summary>
public sealed class StageSkillLevelsTimeline(IGameStageDirector director, PlayerDamageProvider damage) : ISkillActivationListener
{
    private readonly OrderedDictionary<SkillType, SkillLevelTimeline> skills = [];
    private readonly SkillLevelTimeline experience = new();

    /// <summary>Skill by skill in the order in which they were first learned, also those that made room for others since.</summary>
    public IEnumerable<SkillLevelUp> LevelUps => skills.SelectMany(skill => skill.Value.Points.Select(point => new SkillLevelUp(skill.Key, point)));

    [Inject]
    private StageExperience Experience { get; set; } = null!;

    /// <summary>In the order of time, each with what the hero has dealt from then on until any skill rose again.</summary>
    public IEnumerable<(SkillLevelUp LevelUp, float DamageToNext)> GetDamageOfLevelUps()
    {
        SkillLevelUp[] sorted = [.. LevelUps.OrderBy(levelUp => levelUp.Point.Time).ThenBy(levelUp => levelUp.Point.Damage)];
        for (int i = 0; i < sorted.Length; i++)
        {
            float end = i + 1 < sorted.Length ? sorted[i + 1].Point.Damage : damage.Actual.Total;
            yield return (sorted[i], end - sorted[i].Point.Damage);
        }
    }

    public void OnActivate(Skill skill, bool fromWheelOfFortune)
    {
        if (!skills.TryGetValue(skill.Type, out SkillLevelTimeline? timeline))
        {
            skills.Add(skill.Type, timeline = new SkillLevelTimeline());
        }

        float time = director.Time;
        float dealt = damage.Actual.Total;
        timeline.Register(new LevelPoint(time, skill.Level, fromWheelOfFortune, dealt));
        experience.Register(new LevelPoint(time, Experience.Level, fromWheelOfFortune, dealt));
    }

    public void OnDeactivate(Skill skill)
    {
    }

    /// <summary>0 before the skill was learned.</summary>
    public int GetSkillLevel(float time, SkillType type)
    {
        if (skills.TryGetValue(type, out SkillLevelTimeline? timeline))
        {
            return timeline.GetLevelOn(time);
        }

        Log.Warning($"Can't find level timeline for skill with Id = {type}");
        return 0;
    }

    /// <summary>The level that the hero's experience had reached when he last learned something.</summary>
    public int GetOverallExpLevel(float time) => experience.GetLevelOn(time);

    public IEnumerable<SkillType> GetAllActivatedSkills(float time) =>
        skills.Where(skill => skill.Value.GetLevelOn(time) > 0).Select(skill => skill.Key);
}

/// <summary>A level that was reached.</summary>
/// <param name="Time">On the timeline of the run.</param>
/// <param name="Damage">All that the hero had dealt before.</param>
public readonly record struct LevelPoint(float Time, int Level, bool FromWheelOfFortune, float Damage);

public readonly record struct SkillLevelUp(SkillType Skill, LevelPoint Point);

/// <summary>How one level rose.</summary>
public sealed class SkillLevelTimeline
{
    private readonly List<LevelPoint> points = [];

    public IReadOnlyList<LevelPoint> Points => points;

    /// <summary>Levels that were skipped were reached at the same moment.</summary>
    public void Register(LevelPoint point)
    {
        for (int level = points.Count > 0 ? points[^1].Level + 1 : point.Level; level <= point.Level; level++)
        {
            points.Add(point with { Level = level });
        }
    }

    public int GetLevelOn(float time) => points.TakeWhile(point => point.Time <= time).LastOrDefault().Level;
}
