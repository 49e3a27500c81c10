namespace Brightloom.Vantra.Tools.Screens.Crowd;

/// <summary>Marks whom the sample crowd chases.</summary>
internal struct Hero;
