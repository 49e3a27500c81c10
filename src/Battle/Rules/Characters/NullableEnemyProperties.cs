namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary><see cref="EnemyProperties"/> of which only some are given.</summary>
public record struct NullableEnemyProperties(int? Hp, int? Defense, float? Attack, float? Speed);
