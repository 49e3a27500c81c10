using Brightloom.Engine.Input;
using Brightloom.Engine.Ui.Controls;

namespace Brightloom.Engine.Ui.Pointing;

/// <summary>
/// The one element that the keyboard speaks to. A press anywhere else takes the focus away, which also tells a bubble or an
/// open list that the player is done with it.
/// </summary>
public sealed class Focus
{
    private Element? element;

    public Element? Element => element is { IsActive: true } ? element : null;

    /// <summary>Gives the keyboard to an element; null takes it from whoever has it.</summary>
    public void Set(Element? next)
    {
        Element? before = element;
        if (before == next)
        {
            return;
        }

        element = next;
        before?.Keys.Lose();
        if (element == next)
        {
            next?.Keys.Gain();
        }
    }

    /// <summary>The pointer went down: what takes the focus by a press gets it, anything outside of the present one ends it.</summary>
    internal void FollowPress(Element? pressed)
    {
        for (Element? at = pressed; at is not null; at = at.Parent as Element)
        {
            if (at == element || at.KeysIfAny is { TakesFocus: true })
            {
                Set(at);
                return;
            }
        }

        Set(null);
    }

    /// <summary>
    /// Offers a key to the focused element, then to the walk from button to button, then to all above the element; without
    /// one, to what is below the pointer, but to no button there: a resting mouse chooses nothing. False if nobody wanted it.
    /// </summary>
    internal bool Type(InputEvent happened, Element? below, KeyWalk walk)
    {
        Element? focused = walk.Focused;
        if (focused?.KeysIfAny?.Offer(happened) == true || walk.Walk(happened))
        {
            return true;
        }

        for (Element? at = focused is null ? below : focused.Parent as Element; at is not null; at = at.Parent as Element)
        {
            if (at is not Button && at.KeysIfAny?.Offer(happened) == true)
            {
                return true;
            }
        }

        return focused is not Button && walk.Press(happened);
    }
}
