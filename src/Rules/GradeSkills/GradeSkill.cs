namespace Brightloom.Vantra.Battle.Rules.GradeSkills;

/// <summary>
/// What something that the hero wears does in a run: it waits until one of its conditions holds, works until another one
/// does, rests, and waits again. <see cref="GradeSkillsSystem"/> runs all of them.
/// </summary>
/// <param name="Name">Says in the log whose it is.</param>
/// <param name="Icon">The picture that tells the player what it does.</param>
public sealed record GradeSkill(string Name, string Icon)
{
    /// <summary>Begun once, when the run begins.</summary>
    public GradeSkillProcess[] OnStart { get; init; } = [];

    /// <summary>Any of them starts the work; without one it never starts.</summary>
    public GradeSkillCondition[] StartConditions { get; init; } = [];

    /// <summary>The work.</summary>
    public GradeSkillProcess[] Processes { get; init; } = [];

    /// <summary>Any of them ends the work; without one it goes on for the rest of the run.</summary>
    public GradeSkillCondition[] EndConditions { get; init; } = [];

    /// <summary>Seconds of rest after the work; null if once in a run is enough.</summary>
    public float? Cooldown { get; init; }

    /// <summary>How often it may work in one run.</summary>
    public int MaxIterations { get; init; } = int.MaxValue;

    /// <summary>Conditions and processes remember things, so each running skill has its own.</summary>
    internal GradeSkill Copy() => this with
    {
        OnStart = [.. OnStart.Select(process => process with { })],
        StartConditions = [.. StartConditions.Select(condition => condition with { })],
        Processes = [.. Processes.Select(process => process with { })],
        EndConditions = [.. EndConditions.Select(condition => condition with { })],
    };
}

/// <summary>A grade skill in the battle, and how far it has come.</summary>
public struct GradeSkillState(GradeSkill skill)
{
    public GradeSkill Skill { get; } = skill.Copy();

    public State Value { get; internal set; }

    /// <summary>How often it has begun to work.</summary>
    public int Iterations { get; internal set; }

    /// <summary>Seconds for which it has worked, this time or the last.</summary>
    public float Worked { get; internal set; }

    /// <summary>Seconds since then; 0 while it works.</summary>
    public float Rested { get; internal set; }

    public enum State
    {
        OnStart,
        CheckingStartConditions,
        StartConditionsSatisfied,
        Processing,
        ProcessEnd,
        Cooldown,
    }
}
