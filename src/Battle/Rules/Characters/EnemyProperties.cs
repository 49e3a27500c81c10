namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>The configured values of a kind of enemy.</summary>
public record struct EnemyProperties(int Hp, int Defense, float Attack, float Speed);
