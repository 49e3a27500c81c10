namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>On an enemy's shot: with which wave its owner came, who may be gone by the time it hits.</summary>
public struct ShotWaveNumber
{
    public int Value;
}
