/*
 * Counts the kills and remembers only where the latest one happened.
 */
using System.Numerics;

namespace Brightloom.Vantra.Battle.Core.Characters;

/// <summary>The hero's kills in this run.</summary>
public struct KilledEnemiesInfo
{
    public Vector2 LastKilledEnemyPosition;

    public int KilledEnemiesAmount;

    /// <summary>
    /// Call it on the stored component by reference; on a copy of the struct, the kill is lost.
    /// </summary>
    public void RegisterKill(Vector2 position)
    {
        LastKilledEnemyPosition = position;
        KilledEnemiesAmount++;
    }
}
