namespace Brightloom.Vantra.Battle.Content;

/// <summary>How a creep rushes at the hero; times in seconds.</summary>
public sealed record Dash(float Cooldown, float Prepare, float Duration, float Speed);
