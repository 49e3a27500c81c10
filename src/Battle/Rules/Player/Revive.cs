namespace Brightloom.Vantra.Battle.Rules.Player;

/// <summary>The hero's return to life; he stands still meanwhile.</summary>
public struct Revive
{
    public bool IsReviving;
    public float Timer;
    public float TimeToRevive;
}
