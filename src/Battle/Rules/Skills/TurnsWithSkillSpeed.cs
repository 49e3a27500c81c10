namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>The hero's skill speed makes it turn faster; without this, only fly faster.</summary>
public struct TurnsWithSkillSpeed;
