/*
 * Keeps the number of targets a shot may still hit; DestroyOnCollisionHitCountEndedSystem ends it
 * below 1.
 */
namespace Brightloom.Vantra.Battle.Rules.Deaths;

/// <summary>A shot that goes through several targets before it ends.</summary>
public struct CollisionHitsToDestroy(int hits, bool immediatelyDestroyOnEliteHit = false, bool immediatelyDestroyOnBossHit = true)
{
    /// <summary>Hits left.</summary>
    public int Hits = hits;

    public bool ImmediatelyDestroyOnEliteHit = immediatelyDestroyOnEliteHit;

    public bool ImmediatelyDestroyOnBossHit = immediatelyDestroyOnBossHit;

    public void Hit(bool elite, bool boss)
    {
        // With 3 hits left, an ordinary target leaves 2, while a boss leaves 0 unless the
        // constructor was told otherwise.
        bool isStopped = (elite && ImmediatelyDestroyOnEliteHit) || (boss && ImmediatelyDestroyOnBossHit);
        Hits = isStopped ? 0 : Hits - 1;
    }
}
