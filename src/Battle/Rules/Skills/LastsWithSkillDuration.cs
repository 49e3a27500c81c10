namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>The hero's skill duration makes it last longer although it hurts nobody itself. His shots need no such mark.</summary>
public struct LastsWithSkillDuration;
