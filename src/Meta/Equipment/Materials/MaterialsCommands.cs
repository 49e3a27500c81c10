/*
 * Console commands that change the player's heaps of materials and designs directly, with no
 * reward or merge behind it. Each reads its arguments by position, the number first, and turns
 * shortcuts into enum values before it touches a holder. The two that add check the type, then the
 * grade if there is one, then the amount, and report only the first thing that is wrong.
 */
using System.Globalization;
using Brightloom.Framework;

namespace Brightloom.Vantra.Meta.Equipment.Materials;

[ConsoleCommand("materials", "add")]
public sealed class AddMaterialsCommand(IMaterialsHolder materials) : ConsoleCommand
{
    public override string Help => "[n] [type] [grade] - add n materials of type and grade";

    public override void Execute(IReadOnlyList<string> args, IConsoleOutput output)
    {
        // Parsed ahead of the checks, so text that isn't a number, or a number too large for an
        // int, throws here instead of ending in one of the errors below.
        int amount = int.Parse(args[0], CultureInfo.InvariantCulture);
        if (EquipmentExtensions.ShortcutToType(args[1]) is not { } type)
        {
            output.WriteError("Not added, bad type");
        }
        else if (EquipmentExtensions.ShortcutToGrade(args[2]) is not { } grade)
        {
            output.WriteError("Not added, bad grade");
        }
        else if (amount is < 1 or > AddRandomEquipmentCommand.Most)
        {
            output.WriteError($"Not added: from 1 to {AddRandomEquipmentCommand.Most} at once");
        }
        else
        {
            // The holder files a step under its base grade: 10 of EpicPlus3 raise the heap of Epic
            // by 10.
            materials.Add(type, grade, amount);
            output.WriteSuccess("Materials added");
        }
    }
}

[ConsoleCommand("designs", "add")]
public sealed class AddDesignsCommand(IDraftsHolder drafts) : ConsoleCommand
{
    public override string Help => "[n] [type] - add n designs of type";

    public override void Execute(IReadOnlyList<string> args, IConsoleOutput output)
    {
        int amount = int.Parse(args[0], CultureInfo.InvariantCulture);
        if (EquipmentExtensions.ShortcutToType(args[1]) is not { } type)
        {
            output.WriteError("Not added, bad type");
        }
        else if (amount is < 1 or > AddRandomEquipmentCommand.Most)
        {
            output.WriteError($"Not added: from 1 to {AddRandomEquipmentCommand.Most} at once");
        }
        else
        {
            drafts.Add(type, amount);
            output.WriteSuccess("Designs added");
        }
    }
}

[ConsoleCommand("designs", "spend")]
public sealed class SpendDesignsCommand(IDraftsHolder drafts) : ConsoleCommand
{
    public override string Help => "[n] [type] - spend n designs of type";

    public override void Execute(IReadOnlyList<string> args, IConsoleOutput output)
    {
        int amount = int.Parse(args[0], CultureInfo.InvariantCulture);
        if (EquipmentExtensions.ShortcutToType(args[1]) is { } type)
        {
            drafts.Spend(type, amount);
        }
    }
}
