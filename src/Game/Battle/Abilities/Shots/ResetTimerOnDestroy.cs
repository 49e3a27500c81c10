namespace Brightloom.Vantra.Battle.Abilities.Shots;

/// <summary>When this shot ends, its weapon may fire again at once.</summary>
public struct ResetTimerOnDestroy;
