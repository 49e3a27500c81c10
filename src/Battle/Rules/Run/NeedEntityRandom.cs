namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>In a template: each copy is given an <see cref="EntityRandom"/> when its first frame begins.</summary>
public struct NeedEntityRandom;
