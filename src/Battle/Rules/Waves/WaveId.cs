namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>Which wave an enemy came with.</summary>
public struct WaveId
{
    public int Id;

    /// <summary>The wave under which its death is counted.</summary>
    public int EnemyTypeId;

    public int Number;
}
