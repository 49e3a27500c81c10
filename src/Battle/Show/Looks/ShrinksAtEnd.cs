namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>In the last moment of its lifetime it becomes smaller and smaller, so that nothing disappears with a jerk.</summary>
public struct ShrinksAtEnd;
