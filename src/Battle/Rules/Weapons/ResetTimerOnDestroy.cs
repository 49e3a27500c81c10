namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>When this shot ends, its weapon may fire again at once.</summary>
public struct ResetTimerOnDestroy;
