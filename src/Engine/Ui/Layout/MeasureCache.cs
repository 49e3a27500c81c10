using System.Numerics;

namespace Brightloom.Engine.Ui.Layout;

/// <summary>
/// The last two answers to "how big are you in this room?". An answer also holds for any smaller room it still fits into;
/// without that, rows in rows would ask the same again and again.
/// </summary>
internal struct MeasureCache
{
    private Vector2 room;
    private Vector2 size;
    private Vector2 olderRoom;
    private Vector2 olderSize;
    private int count;

    public void Clear() => count = 0;

    public readonly bool TryGet(Vector2 wanted, out Vector2 found)
    {
        found = size;
        if (count > 0 && Holds(wanted, room, size))
        {
            return true;
        }

        found = olderSize;
        return count > 1 && Holds(wanted, olderRoom, olderSize);
    }

    public void Keep(Vector2 newRoom, Vector2 newSize)
    {
        (olderRoom, olderSize) = (room, size);
        (room, size) = (newRoom, newSize);
        count = Math.Min(count + 1, 2);
    }

    private static bool Holds(Vector2 wanted, Vector2 room, Vector2 size) =>
        wanted == room || (wanted.X <= room.X && wanted.Y <= room.Y && size.X <= wanted.X && size.Y <= wanted.Y);
}
