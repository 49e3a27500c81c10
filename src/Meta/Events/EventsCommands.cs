/*
 * Console commands that list, begin and end planned events by hand. Beginning and ending find the
 * event by its id and switch it directly, so neither its dates nor its saved state is looked at.
 * The lists come from EventsWorker and are empty until it has created the events.
 */
using Brightloom.Framework;

namespace Brightloom.Vantra.Meta.Events;

[ConsoleCommand("events", "show")]
public sealed class ShowEventsCommand(IEventsProvider events) : ConsoleCommand
{
    public override string Help => "- show all planned events, and for how long those go on that do";

    public override void Execute(IReadOnlyList<string> args, IConsoleOutput output)
    {
        foreach (IEvent planned in events.GetPossibleEvents())
        {
            // A day and two hours reads "1.02:00:00".
            output.Write(planned.IsActive ? $"{planned.Id}: for {planned.TimeTillEnd:d\\.hh\\:mm\\:ss}" : planned.Id);
        }
    }
}

[ConsoleCommand("events", "begin")]
public sealed class BeginEventCommand(IEventsProvider events) : ConsoleCommand
{
    public override string Help => "[id] - begin an event whether it is due or not";

    public override void Execute(IReadOnlyList<string> args, IConsoleOutput output)
    {
        // An unknown id makes First throw, so success isn't reported. An event already active
        // stays as it is.
        events.GetPossibleEvents().First(planned => planned.Id == args[0]).Activate();
        output.WriteSuccess("Event begun");
    }
}

[ConsoleCommand("events", "end")]
public sealed class EndEventCommand(IActiveEventProvider events) : ConsoleCommand
{
    public override string Help => "[id] - end an event that goes on";

    public override void Execute(IReadOnlyList<string> args, IConsoleOutput output)
    {
        // Searches active events only, so one that is merely planned isn't found and First throws.
        events.GetActiveEvents().First(active => active.Id == args[0]).Deactivate();
        output.WriteSuccess("Event ended");
    }
}
