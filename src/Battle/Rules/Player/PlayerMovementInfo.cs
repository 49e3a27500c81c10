namespace Brightloom.Vantra.Battle.Rules.Player;

/// <summary>How long the hero has been on his feet in this run.</summary>
public sealed class PlayerMovementInfo
{
    public float TotalSeconds { get; private set; }

    public void RegisterMovement(float seconds) => TotalSeconds += seconds;
}
