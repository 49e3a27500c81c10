namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>A hit as it is to be seen and heard.</summary>
/// <param name="Damage">What the hit was worth, before any defence.</param>
public readonly record struct VisualHit(
    Entity ShotEntity, Entity HitEntity, Vector2 Position, float Damage, bool Critical, bool IsDead, TeamId HitTeam);
