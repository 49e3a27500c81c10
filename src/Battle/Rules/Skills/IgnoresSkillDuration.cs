namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>The hero's skill duration doesn't make this shot last longer.</summary>
public struct IgnoresSkillDuration;
