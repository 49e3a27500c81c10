using Brightloom.Framework.FirstSession;
using Brightloom.Framework.Time;

namespace Brightloom.Framework.Triggers;

/// <summary>An occasion in the game's flow, such as the player entering the lobby.</summary>
public interface ITrigger
{
    /// <summary>What the configurations call it.</summary>
    string Id { get; }
}

/// <summary>One trigger with what it sets off, in order.</summary>
/// <param name="maxDepth">A pull is over when so many events have run.</param>
/// <param name="cooldown">How long the trigger rests after a pull in which an event has run.</param>
/// <param name="restingUntil">Shared by all triggers: an event that one of them set off rests for the others as well.</param>
public sealed class TriggerExecutor(
    string id,
    int maxDepth,
    TimeSpan cooldown,
    IReadOnlyList<TriggerAction> actions,
    Dictionary<ITriggerable, DateTime> restingUntil,
    ISessionNumberProvider sessions)
{
    private DateTime nextExecutionTime;

    public int MaxDepth => maxDepth;

    public bool CanExecute(ITrigger trigger) => trigger.Id == id;

    public bool IsInCooldown(ITimeProvider time) => time.CurrentTime < nextExecutionTime;

    public async Task Execute(ITrigger trigger, ITimeProvider time)
    {
        int events = 0;
        var data = new TriggerExecutionData();
        foreach ((ITriggerable triggerable, TimeSpan rest, int fromSession) in actions)
        {
            try
            {
                if (sessions.SessionsAmount < fromSession
                    || !triggerable.IsReadyToBeTriggered(data)
                    || time.CurrentTime < restingUntil.GetValueOrDefault(triggerable)
                    || triggerable.HasExceedSessionLimit)
                {
                    continue;
                }

                await triggerable.Process(trigger, events + 1);
            }
            catch (Exception exception) when (exception is not OperationCanceledException)
            {
                // The others still get their turn, and whoever waits for the pull goes on.
                Log.Exception(exception, $"{triggerable.Id}, set off by {id}");
                continue;
            }

            data.OnTriggerableExecuted(triggerable);
            if (rest > TimeSpan.Zero)
            {
                restingUntil[triggerable] = time.CurrentTime + rest;
            }

            events += triggerable.IsAdHoc ? 0 : 1;
            if (events == maxDepth)
            {
                break;
            }
        }

        if (events > 0)
        {
            nextExecutionTime = time.CurrentTime + cooldown;
        }
    }
}

/// <summary>Something that one trigger sets off.</summary>
/// <param name="Cooldown">How long it rests after it ran, whichever trigger set it off.</param>
/// <param name="FromSession">It is left out in the sessions before this one.</param>
public readonly record struct TriggerAction(ITriggerable Triggerable, TimeSpan Cooldown, int FromSession);
