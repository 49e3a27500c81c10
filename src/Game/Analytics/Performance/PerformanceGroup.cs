namespace Brightloom.Vantra.Analytics.Performance;

/// <summary>Loadings that are measured together.</summary>
public enum PerformanceGroup
{
    Launch,
    Game,
}
