/*
 * Keeps creeps in parallel arrays with twice as many rows as creeps may live at once. Create
 * appends a row, Destroy only marks the row as ownerless, and Compact closes the gaps once the
 * rows run out. The handles lead from id to row and the owners from row to id, so both must change
 * together.
 */
using System.Numerics;

namespace Brightloom.Bench.Samples;

/// <summary>
/// Creeps by hand, for just three components and a mark: plain arrays in creation order, compacted when full, and handles
/// that notice when their creep is gone.
/// </summary>
internal sealed class RawCreeps
{
    private readonly Vector3[] positions;
    private readonly Vector3[] velocities;
    private readonly int[] healths;
    private readonly bool[] marks;
    private readonly int[] owners;
    private readonly (int Row, int Generation)[] handles;
    private readonly Stack<int> freeIds = [];
    private int top;

    internal RawCreeps(int count)
    {
        positions = new Vector3[count * 2];
        velocities = new Vector3[count * 2];
        healths = new int[count * 2];
        marks = new bool[count * 2];
        owners = new int[count * 2];
        handles = new (int Row, int Generation)[count];
        Alive = new (int Id, int Generation)[count];
        for (int id = 0; id < count; id++)
        {
            freeIds.Push(id);
        }

        for (int i = 0; i < count; i++)
        {
            Alive[i] = Create(Vector3.One, Vector3.One, 1);
        }
    }

    internal (int Id, int Generation)[] Alive { get; }

    internal (int Id, int Generation) Create(Vector3 position, Vector3 velocity, int health)
    {
        // At most half of the rows can be alive, so compacting a full table frees at least the
        // other half.
        if (top == owners.Length)
        {
            Compact();
        }

        // Throws when the full count is alive, as no id is left then.
        int id = freeIds.Pop();
        handles[id].Row = top;
        owners[top] = id;
        positions[top] = position;
        velocities[top] = velocity;
        healths[top] = health;
        marks[top] = false;
        top++;
        return (id, handles[id].Generation);
    }

    internal void Destroy((int Id, int Generation) creep)
    {
        // Raising the generation makes old handles stale, so a second Destroy does nothing and
        // can't push the same id twice, which would give two creeps one id.
        if (handles[creep.Id].Generation == creep.Generation)
        {
            owners[handles[creep.Id].Row] = -1;
            handles[creep.Id].Generation++;
            freeIds.Push(creep.Id);
        }
    }

    internal void Mark((int Id, int Generation) creep, bool isMarked)
    {
        if (handles[creep.Id].Generation == creep.Generation)
        {
            marks[handles[creep.Id].Row] = isMarked;
        }
    }

    private void Compact()
    {
        int next = 0;
        for (int row = 0; row < top; row++)
        {
            // Rows only move forward and keep their order, so none is overwritten before it is
            // read. Owners 4, -1, 7 become 4, 7, and handle 7 now points to row 1.
            if (owners[row] >= 0)
            {
                owners[next] = owners[row];
                positions[next] = positions[row];
                velocities[next] = velocities[row];
                healths[next] = healths[row];
                marks[next] = marks[row];
                handles[owners[next]].Row = next++;
            }
        }

        top = next;
    }
}
