using System.Diagnostics.CodeAnalysis;
using Keystave.Modules;

namespace Brightloom.Vantra.Battle.Rules.Wheels;

/// <summary>One turn of a wheel.</summary>
/// <param name="Items">What lies on it, in the order of its places.</param>
/// <param name="Won">The places that win, in the order in which they were drawn; one may win more than once.</param>
/// <param name="GoldValue">Won besides.</param>
public sealed record Selection(IReadOnlyList<Skill> Items, IReadOnlyList<int> Won, int GoldValue = 0)
{
    public IEnumerable<Skill> SelectedItems => Won.Select(place => Items[place]);
}

/// <summary>Something that the hero opens and that lets him win. <see cref="WheelTurns"/> sees to it that he does.</summary>
public abstract class Wheel(WheelTurns turns)
{
    /// <summary>The name of its picture among the drops, and of its texts.</summary>
    public abstract string Name { get; }

    /// <summary>Turns it, as soon as no other one turns.</summary>
    public void Process() => turns.Begin(this);

    /// <summary>Draws what lies on it and what wins; false if there is nothing to win.</summary>
    protected internal abstract bool TryGetOptions([MaybeNullWhen(false)] out Selection selection);

    /// <summary>Gives the hero what he has won.</summary>
    protected internal abstract void Apply(Selection selection);
}

/// <summary>
/// Lets wheels turn one after the other, and new levels wait meanwhile. However the player sees a wheel, and whatever fails
/// on the way, its wins are given exactly once.
/// </summary>
public sealed class WheelTurns(IWheelHandler handler) : ILevelUpdatedProcessor
{
    private Task latest = Task.CompletedTask;
    private bool hasEnded;

    public Priority Priority => Priority.High;

    public Task OnLevelUp(int level) => latest;

    internal void Begin(Wheel wheel) => latest = TurnAfter(latest, wheel);

    private async Task TurnAfter(Task before, Wheel wheel)
    {
        await before;
        Selection? selection = null;
        try
        {
            if (!hasEnded && wheel.TryGetOptions(out selection))
            {
                await handler.Show(wheel, selection);
            }
        }
        catch (OperationCanceledException)
        {
            hasEnded = true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"The {wheel.Name} wasn't shown to its end");
        }

        if (selection is not null && !hasEnded)
        {
            Safely.Run(() => wheel.Apply(selection), $"The wins of the {wheel.Name}");
        }
    }
}

/// <summary>Lets the player see how a wheel turns.</summary>
public interface IWheelHandler
{
    /// <summary>Over when they have seen what they win, which they don't have yet; cancelled when the run ends before.</summary>
    Task Show(Wheel wheel, Selection selection);
}
