/*
 * Turns the wishes of slots into lengths and starts, written into the slots themselves: first what
 * is left after gaps and the wishes of those that don't grow, then the lengths, then the positions
 * from the beginning of the line.
 */
namespace Brightloom.Engine.Ui.Layout;

/// <summary>Shares out the length of a row or column. Pure numbers: it knows no elements.</summary>
internal static class Line
{
    public static void Share(Span<Slot> slots, float room, float spacing, Justify justify)
    {
        float rest = room - (spacing * Math.Max(0, slots.Length - 1));
        float growing = 0, yielding = 0;
        foreach (Slot slot in slots)
        {
            rest -= slot.Grows > 0 ? 0 : slot.Wish;
            growing += slot.Grows;
            yielding += slot.Yields && slot.Grows == 0 ? slot.Wish : 0;
        }

        // Yielding slots all shrink by the same part: in a room of 100 without spacing, wishes of
        // 80 (yields) and 60 leave -40, so the loss is 0.5 and the first gets 40.
        float loss = rest < 0 && yielding > 0 ? Math.Min(1, -rest / yielding) : 0;
        for (int i = 0; i < slots.Length; i++)
        {
            ref Slot slot = ref slots[i];
            slot.Length = slot.Grows > 0 ? Math.Max(0, rest) * slot.Grows / growing
                : slot.Yields ? slot.Wish * (1 - loss)
                : slot.Wish;
        }

        // Growing slots have taken the rest already, so Justify then moves nothing.
        float free = growing > 0 ? 0 : Math.Max(0, rest);
        float at = justify switch
        {
            Justify.Center => free / 2,
            Justify.End => free,
            _ => 0,
        };
        float gap = spacing + (justify == Justify.Between && slots.Length > 1 ? free / (slots.Length - 1) : 0);
        for (int i = 0; i < slots.Length; i++)
        {
            slots[i].Start = at;
            at += slots[i].Length + gap;
        }
    }
}
