namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Is seen only while the hero moves.</summary>
public struct DisableRenderingOnStopMoving;
