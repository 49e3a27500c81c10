using Brightloom.Engine.Input;
using Brightloom.Engine.Ui.Controls;

namespace Brightloom.Engine.Ui.Pointing;

/// <summary>
/// The one element that the keyboard speaks to: only what a pointer could reach as well, and so nothing that a window covers.
/// A press anywhere else takes the focus away, which also tells a bubble or an open list that the player is done with it.
/// </summary>
public sealed class Focus
{
    private readonly UiHost ui;

    /// <summary>Who was told last that it has the focus.</summary>
    private Element? told;
    private Button? last;

    internal Focus(UiHost ui)
    {
        this.ui = ui;
    }

    /// <summary>Where the keyboard is or will be again as soon as nothing covers that place any more.</summary>
    public Element? Place { get; private set; }

    /// <summary>Null while its <see cref="Place"/> is out of reach.</summary>
    public Element? Element => Place is { } place && ui.CanReach(place) ? place : null;

    /// <summary>
    /// The player goes from button to button by keys and sees where they are. At a button that isn't seen, Enter shows it
    /// before it presses.
    /// </summary>
    public bool IsSeen { get; private set; }

    /// <summary>The button where the keyboard was last, if that is still in reach.</summary>
    internal Button? LastButton => last is not null && ui.CanReach(last) ? last : null;

    /// <summary>Gives the keyboard to an element; null takes it from whoever has it.</summary>
    /// <param name="isSeen">For a button: the player sees at once that the keyboard is there.</param>
    public void Set(Element? next, bool isSeen = true)
    {
        Place = next;
        if (next is Button button)
        {
            last = button;
            IsSeen = isSeen;
        }

        Tell();
    }

    /// <summary>The player needs to look before they press again: the next Enter only shows where the keyboard is.</summary>
    public void Conceal() => IsSeen = false;

    /// <summary>An element is about to go: who was in it by keys is back where they came from.</summary>
    public void Leave(Element going)
    {
        if (IsIn(going, Place))
        {
            Set(!IsSeen ? null : going.Contains(last) ? going.Keys.Source : last);
        }
    }

    /// <summary>The pointer went down: what takes the focus by a press gets it, anything outside of the present one ends it.</summary>
    internal void FollowPress(Element? pressed)
    {
        IsSeen = false;
        for (Element? at = pressed; at is not null; at = at.Parent as Element)
        {
            if (at == Place?.KeysIfAny?.Source)
            {
                return;
            }

            if (at == Place || at.KeysIfAny is { TakesFocus: true })
            {
                Set(at, isSeen: false);
                return;
            }
        }

        Set(null);
    }

    /// <summary>Tells those who have got or lost the focus since the last time, also because something covers them now.</summary>
    internal void Tell()
    {
        Element? now = Element;
        Element? before = told;
        if (now == before)
        {
            return;
        }

        told = now;
        for (Element? at = before; at is not null; at = Around(at))
        {
            if (!IsIn(at, told))
            {
                at.KeysIfAny?.Lose();
            }
        }

        for (Element? at = now; at is not null && told == now; at = Around(at))
        {
            if (!IsIn(at, before))
            {
                at.KeysIfAny?.Gain();
            }
        }
    }

    /// <summary>
    /// Offers a key to the focused element, then to the walk from button to button, then to all above the element; without
    /// one, to what is below the pointer, but to no button there: a resting mouse chooses nothing. False if nobody wanted it.
    /// </summary>
    internal bool Type(InputEvent happened, Element? below, KeyWalk walk)
    {
        Tell();
        Element? focused = Element;
        if (focused is Button && happened is { Kind: InputEventKind.KeyDown, Key: Key.Enter or Key.Space } && (walk.CountsAsHurry() || !IsSeen))
        {
            IsSeen |= !happened.Repeated;
            return true;
        }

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

    private static Element? Around(Element at) => at.KeysIfAny?.Source ?? at.Parent as Element;

    private static bool IsIn(Element element, Element? focused)
    {
        while (focused is not null && focused != element)
        {
            focused = Around(focused);
        }

        return focused is not null;
    }
}
