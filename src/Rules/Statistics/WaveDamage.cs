using System.Runtime.InteropServices;

namespace Brightloom.Vantra.Battle.Rules.Statistics;

/// <summary>Damage that the enemies of each wave took or dealt, by the number of the wave.</summary>
public sealed class WaveDamage
{
    private readonly Dictionary<int, float> own = [];
    private readonly Dictionary<int, float> summons = [];

    public IReadOnlyDictionary<int, float> Own => own;

    /// <summary>Of those whom the enemies of the wave have called.</summary>
    public IReadOnlyDictionary<int, float> Summons => summons;

    internal void Add(in DamageStat hit)
    {
        if (hit.WaveNumber >= 0)
        {
            CollectionsMarshal.GetValueRefOrAddDefault(hit.IsSummon ? summons : own, hit.WaveNumber, out _) += hit.ActualDamage;
        }
    }
}
