namespace Brightloom.Vantra.Battle.Core.Looks;

/// <summary>Is seen only while the hero moves.</summary>
public struct DisableRenderingOnStopMoving;
