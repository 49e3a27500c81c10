/*
 * Console commands that fill or empty the inventory for debugging. The two adding commands get
 * items from the equipment factory, one by a given id and the other by drawing grade, type and
 * set. Clearing removes whatever the inventory holds, and all three mark their changes as Debug.
 */
using System.Globalization;
using Brightloom.Engine.Maths;
using Brightloom.Framework;
using Brightloom.Framework.Utils.Random;

namespace Brightloom.Vantra.Meta.Equipment;

[ConsoleCommand("equip", "add")]
public sealed class AddEquipmentCommand(IInventory inventory, IEquipmentFactory factory) : ConsoleCommand
{
    public override string Help => "[equip_id] - add specific item";

    public override void Execute(IReadOnlyList<string> args, IConsoleOutput output)
    {
        // Checked before the factory sees the id: "exc1.gl.005" passes, "exc1.gl.006" fails as
        // there are 5 sets, and "exc1.wp.101" passes as the Folding Rule.
        if (args.Count == 0 || !EquipmentExtensions.IsId(args[0]))
        {
            output.WriteError("Not added, bad id: it is written like exc1.gl.005");
        }
        else
        {
            inventory.Add(factory.Prepare(args[0], 1), AddingType.Debug);
            output.WriteSuccess("Equipment added");
        }
    }
}

[ConsoleCommand("equip", "add", "rnd")]
public sealed class AddRandomEquipmentCommand(IInventory inventory, IEquipmentFactory factory) : ConsoleCommand
{
    /// <summary>More than any player will ever own; far more would keep the game busy for minutes.</summary>
    internal const int Most = 10_000;

    public override string Help => "[n] - add n random equips";

    public override void Execute(IReadOnlyList<string> args, IConsoleOutput output)
    {
        int count = int.Parse(args[0], CultureInfo.InvariantCulture);
        // Refused before anything is added: 10000 is accepted, 10001 is not.
        if (count is < 1 or > Most)
        {
            output.WriteError($"Not added: from 1 to {Most} at once");
            return;
        }

        var random = new RandomSource();
        // The weights add up to 18, so normal has 10 parts in 18 and excellent 1. Grades above
        // excellent aren't drawn.
        var grades = new WeightedMap<EquipmentGrade>(random,
        [
            (EquipmentGrade.Normal, 10),
            (EquipmentGrade.Good, 4),
            (EquipmentGrade.Better, 3),
            (EquipmentGrade.Excellent, 1),
        ]);
        for (int i = 0; i < count; i++)
        {
            EquipmentType type = EquipmentExtensions.AllTypes.RandomElement();
            // Sets are numbered from 1, hence the added 1; the Folding Rule, number 101, lies
            // outside this draw.
            int set = random.NextInt(EquipmentExtensions.Sets) + 1;
            inventory.Add(factory.Prepare(grades.Get(), type, set, 1), AddingType.Debug);
        }

        output.WriteSuccess($"{count} pieces of equipment added");
    }
}

[ConsoleCommand("equip", "clear")]
public sealed class ClearEquipmentCommand(IInventory inventory) : ConsoleCommand
{
    public override string Help => "clean up inventory";

    public override void Execute(IReadOnlyList<string> args, IConsoleOutput output)
    {
        // Works on a copy, because removing items while walking through the live collection could
        // break the loop.
        foreach (IEquipmentItem item in inventory.Items.ToArray())
        {
            inventory.Remove(item, RemovingType.Debug);
        }
    }
}
