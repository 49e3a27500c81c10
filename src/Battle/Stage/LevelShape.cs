namespace Brightloom.Vantra.Battle.Stage;

/// <summary>The land of one level.</summary>
/// <param name="Name">Of its scene.</param>
/// <param name="Cloth">The picture that its ground is made of.</param>
public sealed record LevelShape(string Name, string Cloth);
