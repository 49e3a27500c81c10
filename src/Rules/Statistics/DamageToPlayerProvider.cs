/*
 * Sums the damage in each frame's hits on the player's team: for the run, by wave and, between
 * OnStartFight and OnEndFight, by source.
 */
using System.Runtime.InteropServices;

namespace Brightloom.Vantra.Battle.Rules.Statistics;

/// <summary>All damage that the hero has taken in this run.</summary>
public sealed class DamageToPlayerProvider : IFrameDamageStatsProcessor, IBossFightListener
{
    private readonly Dictionary<string, float> byBossWeapon = [];
    private bool isFightingBoss;

    public float Total { get; private set; }

    public WaveDamage ByWave { get; } = new();

    /// <summary>In the fight against the latest boss.</summary>
    public IReadOnlyDictionary<string, float> ByBossWeapon => byBossWeapon;

    public void Process(float time, ReadOnlySpan<DamageStat> hits)
    {
        foreach (ref readonly DamageStat hit in hits)
        {
            if (hit.Victim != TeamId.Player)
            {
                continue;
            }

            Total += hit.ActualDamage;
            // Skips hits with a negative wave number, so Total can exceed the sum over the waves.
            ByWave.Add(hit);
            if (isFightingBoss)
            {
                // A source's first hit starts from 0; hits of 5 and 3 leave 8.
                CollectionsMarshal.GetValueRefOrAddDefault(byBossWeapon, hit.Source, out _) += hit.ActualDamage;
            }
        }
    }

    public void OnStartFight()
    {
        // Cleared here, not at the end, so the last fight stays readable until the next;
        // ByBossWeapon is this same dictionary, so references already handed out empty too.
        byBossWeapon.Clear();
        isFightingBoss = true;
    }

    public void OnEndFight() => isFightingBoss = false;
}
